// What a family of pictures tells: which paths it serves, how each one is drawn, and how they are packed.

/** [left, top, right, bottom] in design pixels. */
export type Slice = [number, number, number, number]

export interface Recipe {
  /** What the picture shows of its drawing: the upper left corner and the size, in design pixels. */
  left: number
  top: number
  width: number
  height: number
  slice?: Slice
  /** How far the drawing goes beyond the thing itself: its ink line and its shadow. */
  reach?: Slice
  /** Texture pixels for each design pixel, when not those of the family. */
  scale?: number
  /** The drawing as SVG, without the file around it. */
  draw(): string
}

export interface Family {
  name: string
  /**
   * Pictures of one group share textures: whoever shows one loads all. Name a group only for pictures that always show
   * together, such as the frames of a motion or the tiles of an atlas. Without one, a picture is a file of its own.
   */
  group?: string | ((path: string) => string | undefined)
  /** Keeps each picture whole, with its transparent border, on a texture of its own: for backdrops and patterns. */
  apart?: boolean
  /** Texture pixels for each design pixel; 2 when left out. */
  scale?: number
  /** For tiles that join: their rims are repeated outwards, so that no seam shows between them. */
  joins?: boolean
  /** What lies behind them on a contact sheet. */
  ground?: string
  /** Path → recipe of every picture. Draws nothing, so it is cheap to call. */
  pictures(): Record<string, Recipe>
}

/** A shadow shows with its thing, and the other state of a control must be there the moment it is touched. */
const VARIANT = /_(shadow|pressed|on|off|open|focus)$/

export function groupOf({ group, apart }: Family, path: string): string {
  if (apart) return path
  return (typeof group === 'function' ? group(path) : group) ?? path.replace(VARIANT, '')
}

/** Groups by patterns for the rest of the path after `folder`. Variants (`_shadow`, `_pressed` …) follow by themselves. */
export function groupsOf(folder: string, patterns: Record<string, string[]>) {
  const groups = Object.entries(patterns).map(([name, list]) => ({
    name,
    pattern: new RegExp(`^${folder}(${list.join('|')})$`),
  }))
  return (path: string) => groups.find(({ pattern }) => pattern.test(path.replace(VARIANT, '')))?.name
}

/** A drawing around its zero point. */
export const centred = (width: number, height: number, draw: () => string): Recipe => ({
  left: -width / 2,
  top: -height / 2,
  width,
  height,
  draw,
})
/** A drawing from its upper left corner. */
export const fromCorner = (width: number, height: number, draw: () => string, slice?: Slice): Recipe => ({
  left: 0,
  top: 0,
  width,
  height,
  slice,
  draw,
})
/** Numbered recipes: 1 to n. */
export const numbered = (n: number, prefix: string, recipe: (i: number) => Recipe): Record<string, Recipe> =>
  Object.fromEntries(Array.from({ length: n }, (_, i) => [`${prefix}${i + 1}`, recipe(i + 1)]))
/** The same recipe for each name. */
export const each = <K>(
  names: Iterable<K>,
  path: (name: K) => string,
  recipe: (name: K) => Recipe,
): Record<string, Recipe> => Object.fromEntries([...names].map(name => [path(name), recipe(name)]))
