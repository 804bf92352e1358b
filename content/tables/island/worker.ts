/**
 * Where the worker stops beside a thing of this many cells a side: one offset for each way he faces on
 * arrival, from left counter-clockwise. He comes from the other side, so facing left puts him on the right.
 */
export function workerStands(cells: number): string {
  const [x, y] = [36 + 24 * cells, 26 + 17 * cells]
  // He is drawn over all things: behind one he would seem to stand on its roof, so he keeps to its sides.
  const stands = [
    [x, 0],
    [x, 0],
    [x, 0],
    [-x, 0],
    [-x, 0],
    [-0.6 * x, -0.6 * y],
    [0, -y],
    [0.6 * x, -0.6 * y],
  ]
  return stands.map(([right, up]) => `${Math.round(right!)},${Math.round(up!)}`).join('|')
}
