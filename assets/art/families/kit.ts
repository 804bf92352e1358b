// kit/NAME: buttons, frames, rows, cells and bars for the prefabs; see ui/.
import { KIT } from '../ui'
import type { Family } from './family'

/** Large, and seen now and then. */
const RARE = /^kit\/(rays|burst|victory|defeat|hero_card)/
const group = (path: string) => (RARE.test(path) ? path : 'kit')

export const kit: Family = { name: 'kit', group, pictures: () => KIT }
