// Every head by its name, and the one function that places them
import { type Drawing, toy, withCamera } from '../core'
import * as heroes from './heroes'
import * as players from './players'
import * as story from './story'

const PEOPLE: Record<string, () => void> = { ...heroes, ...players, ...story }
const CAMERA = { degrees: 9, halfTile: 60, light: [-0.02, 0.66, 0.7] }
const HEAD = 60 * Math.SQRT2 // one head in this camera

const drawn = new Map<string, Drawing>() // a head is built once, however often it is shown
function build(name: string): Drawing {
  const before = drawn.get(name)
  if (before) return before
  const head = withCamera(CAMERA, () => toy(PEOPLE[name], { outline: false, shadow: false, sort: false }))
  drawn.set(name, head)
  return head
}
/** How far hat and hair rise above the middle of the head, in heights of the head. */
export const hatHeight = (name: string) => -build(name).bounds[1] / HEAD
/** A head with shoulders. (x, y): the middle of the head, s: its height from chin to crown. */
export function portrait(name: string, x: number, y: number, s: number) {
  const at = `translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${(s / HEAD).toFixed(4)})`
  return `<g filter="url(#${s < 44 ? 'outline' : 'outline-thick'})"><g transform="${at}">${build(name).raw}</g></g>`
}
