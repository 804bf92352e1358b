// Every picture of the game by its path, as the game's code and data tables name it, without file ending. Asking for
// a picture draws nothing: only svg() does.

import { svgFile } from './core'
import { FAMILIES } from './families'
import type { Family, Recipe, Slice } from './families/family'

export interface Picture {
  /** In design pixels; the canvas is 640 wide. */
  width: number
  height: number
  /** Of nine-slice pictures: how much of each side keeps its size. */
  slice?: Slice
  /** How far it goes beyond the thing that it shows, on each side: ink and shadow. */
  reach?: Slice
  /** The whole SVG file. Equal drawings give equal texts. */
  svg(): string
  /** The name of its family, see families/. */
  family: string
}

export interface Found {
  family: Family
  recipe: Recipe
}
let found: Map<string, Found> | undefined
function recipes(): Map<string, Found> {
  if (found) return found
  found = new Map()
  for (const family of FAMILIES)
    for (const [path, recipe] of Object.entries(family.pictures())) {
      const other = found.get(path)
      if (other) throw new Error(`${path} is drawn by ${other.family.name} and by ${family.name}`)
      found.set(path, { family, recipe })
    }
  return found
}

/** Undefined for a path that no family serves: such a picture fails to load. */
export function picture(path: string): Picture | undefined {
  const here = recipes().get(path)
  if (!here) return undefined
  const { left, top, width, height, slice, reach, draw } = here.recipe
  const svg = () => svgFile([left, top, width, height], draw())
  return { width, height, slice, reach, svg, family: here.family.name }
}
/** The paths of all pictures. */
export const allPictures = (): string[] => [...recipes().keys()]
/** How a picture is rendered and packed. */
export const sourceOf = (path: string): Found => recipes().get(path)!
/** Texture pixels for each design pixel. */
export const scaleOf = ({ family, recipe }: Found) => recipe.scale ?? family.scale ?? 2
