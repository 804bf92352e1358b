/** A sound as numbers from −1 to 1. */
export interface Samples {
  /** Numbers a second. */
  rate: number
  /** One for each loudspeaker; a single one sounds in the middle. */
  channels: readonly Float32Array<ArrayBuffer>[]
}
