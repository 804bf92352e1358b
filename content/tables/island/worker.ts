/**
 * Where the worker stops beside a thing of this many cells a side: one offset for each way he faces on
 * arrival, from left counter-clockwise. He comes from the other side, so facing left puts him on the right.
 */
export function workerStands(cells: number): string {
  const [x, y] = [60 * cells, 43 * cells]
  const stands = [
    [x, 0],
    [x / 2, y / 2],
    [0, y],
    [-x / 2, y / 2],
    [-x, 0],
    [-x / 2, -y / 2],
    [0, -y],
    [x / 2, -y / 2],
  ]
  return stands.map(([right, up]) => `${right},${up}`).join('|')
}
