import { Color } from '@/engine'

/** The colour of texts on paper. */
export const PLAIN = Color.fromHex('5a3a6a')
export const NAMES = Color.fromHex('b5520f')
export const QUIET = Color.fromHex('8a6a78')
