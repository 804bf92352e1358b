// All families of pictures. A new one is a file beside this one and a line here.
import type { Family } from './family'
import { icons } from './icons'

export const FAMILIES: Family[] = [icons]
