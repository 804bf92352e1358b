// All families of pictures. A new one is a file beside this one and a line here.

import { armies } from './armies'
import { backdrops } from './backdrops'
import { buildings } from './buildings'
import type { Family } from './family'
import { icons } from './icons'
import { kit } from './kit'
import { obstacles } from './obstacles'

export const FAMILIES: Family[] = [icons, kit, backdrops, buildings, obstacles, armies]
