// kit/NAME: buttons, frames, rows, cells and bars for the prefabs; see ui/.
import { KIT } from '../ui'
import type { Family } from './family'

const group = undefined

export const kit: Family = { name: 'kit', group, pictures: () => KIT }
