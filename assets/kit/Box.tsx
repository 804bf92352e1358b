import { type Color, type Component, Node, type Ref, Widget } from '@/engine'
import { AboveHomeLine } from '@/ui/controls'

/** Stands for the node, or for the first component of its class in the piece. */
export type AnyRef = Ref<any>

/** Where a piece of the kit stands. `x` and `y` lead from the middle of the parent to the middle of the piece. */
export interface Place {
  name?: string
  x?: number
  y?: number
  /** Margins from the parent's edges; two opposite ones stretch the piece. */
  top?: number
  bottom?: number
  left?: number
  right?: number
  /** On the whole screen: `bottom` counts from a tall phone's home line. */
  aboveHomeLine?: boolean
  anchorX?: number
  anchorY?: number
  scale?: number
  /** -1 mirrors it. */
  scaleX?: number
  angle?: number
  opacity?: number
  /** Tints its picture, or colours its letters. */
  tint?: Color
  active?: boolean
  zIndex?: number
  ref?: AnyRef | readonly AnyRef[]
}

export interface Sized extends Place {
  width?: number
  height?: number
}

export interface Holding extends Sized {
  children?: unknown
}

/** A node that can be pinned to its parent's edges. All pieces of the kit are made of it. */
export function Box({ aboveHomeLine, tint, ref, children, ...rest }: Holding): Node {
  const { top, bottom, left, right, ...node } = rest
  const isPinned = [top, bottom, left, right].some(margin => margin !== undefined)
  const made: Node = (
    <Node {...given({ ...node, color: tint })}>
      {isPinned && (
        <Widget top={top ?? null} bottom={bottom ?? null} left={left ?? null} right={right ?? null} />
      )}
      {aboveHomeLine && <AboveHomeLine bottom={bottom} />}
      {children}
    </Node>
  )
  for (const one of ref ? [ref].flat() : []) one.current = find(made, one)
  return made
}

/** What a piece passes on may have been left out. */
const given = <F extends object>(fields: F): F =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as F

/** The usual place of a piece, unless it was told where to stand. */
export function unlessPlaced<D>(place: Place, usual: D): D | Record<never, never> {
  const { x, y, top, bottom, left, right } = place
  return [x, y, top, bottom, left, right].some(value => value !== undefined) ? {} : usual
}

/** Fills its parent. */
export const FILL = { top: 0, bottom: 0, left: 0, right: 0 }

function find(made: Node, { type }: AnyRef): Node | Component {
  const found = type === Node ? made : made.getComponentInChildren(type)
  if (!found) throw new Error(`"${made.name}" has no ${type.name} to refer to`)
  return found
}
