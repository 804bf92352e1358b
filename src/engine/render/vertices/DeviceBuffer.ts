/** Numbers that the graphics device keeps a copy of. */
export class DeviceBuffer<Data extends Float32Array | Uint16Array> {
  /** Counts the updates, so that the renderer sends each just once. */
  version = 1
  /** What the renderer keeps for it. */
  mirror: { destroy(): void } | undefined

  constructor(
    public data: Data,
    /** Changes often. */
    readonly dynamic: boolean,
  ) {}

  /** Call after a change of the numbers, and let the component redraw. */
  update(): void {
    this.version++
  }

  /** Frees the device's copy; it is made again if the buffer is drawn once more. */
  destroy(): void {
    this.mirror?.destroy()
    this.mirror = undefined
  }
}

export type VertexBuffer = DeviceBuffer<Float32Array>
export type IndexBuffer = DeviceBuffer<Uint16Array>
