// All families of pictures. A new one is a file beside this one and a line here.

import { backdrops } from './backdrops'
import type { Family } from './family'
import { icons } from './icons'
import { kit } from './kit'

export const FAMILIES: Family[] = [icons, kit, backdrops]
