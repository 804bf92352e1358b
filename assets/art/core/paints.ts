// The paints of the tin toys. An object wears at most three of them, plus brass.
import { MAT } from './colour'

export const PAINT = {
  cream: '#fff0d2',
  white: '#fffaf0',
  stone: '#f1dcb4',
  wood: '#c07f45',
  bark: '#a9693c',
  leaf: '#55b23a',
  lime: '#7cc443',
  coral: '#f4573d',
  red: '#e8412f',
  orange: '#ff8a2b',
  gold: '#ffc02a',
  pink: '#ff7f9c',
  violet: '#8b5cf0',
  blue: '#2f7fe6',
  navy: '#3a4a86',
  teal: '#19b7a8',
  steel: '#b7c6da',
  gun: '#56658a',
  tyre: '#465273',
  asphalt: '#66718f',
  glass: '#54b6ea',
  skin: '#ffcf9c',
}
export const METAL = { mat: MAT.metal }
export const SOFT = { mat: MAT.soft }
