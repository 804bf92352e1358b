/** Seconds that count as one moment to the ear. */
const MOMENT = 0.2

export const decibels = (level: number): number => 20 * Math.log10(level)
export const fromDecibels = (value: number): number => 10 ** (value / 20)

export function peakOf(channels: readonly Float32Array[]): number {
  let peak = 0
  for (const channel of channels) for (const sample of channel) peak = Math.max(peak, Math.abs(sample))
  return peak
}

/** The level of the loudest moment. Low tones count less, as they do to the ear and to small loudspeakers. */
export function loudnessOf(channels: readonly Float32Array[], rate: number): number {
  const length = Math.round(MOMENT * rate)
  const moments = new Float64Array(Math.ceil(channels[0]!.length / length))
  const slow = 1 - Math.exp((-2 * Math.PI * 300) / rate)
  for (const channel of channels) {
    let deep = 0
    for (let i = 0; i < channel.length; i++) {
      deep += slow * (channel[i]! - deep)
      const heard = channel[i]! - deep * 0.7
      moments[Math.floor(i / length)]! += heard * heard
    }
  }
  return Math.sqrt(Math.max(...moments) / length / channels.length)
}
