import { host } from '@/engine'

const LOW_31_BITS = 0x7fffffff

/** The state of the game's own dice; the clock throws them the first time. */
export const seed = {
  bits: undefined as number | undefined,

  get value(): number {
    return (this.bits ??= host().now() & LOW_31_BITS)
  },

  set value(value: number) {
    this.bits = value & LOW_31_BITS
  },

  /** The product loses its lowest bits to rounding: that is part of the row of numbers. */
  next(): number {
    this.value = 1103515245 * this.value + 12345
    return this.value
  },
}
