import { host } from '@/engine'

const LOW_31_BITS = 0x7fffffff

/** The state of the game's random generator; seeded from the clock on first use. */
export const seed = {
  bits: undefined as number | undefined,

  get value(): number {
    return (this.bits ??= host().now() & LOW_31_BITS)
  },

  set value(value: number) {
    this.bits = value & LOW_31_BITS
  },

  /** The product loses its lowest bits to rounding; that is part of the sequence. */
  next(): number {
    this.value = 1103515245 * this.value + 12345
    return this.value
  },
}
