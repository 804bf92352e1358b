// Gradients, clips and filters that drawings refer to by id, and whole SVG files made of both.

const defined = new Map<string, string>() // id → element
let lastId = 0
/** An id for something that a drawing defines on its spot. */
export const uid = () => `g${(lastId++).toString(36)}`

const known = new Map<string, string>() // element without its id → id
/** Keeps an element for every file that refers to it; the same one is kept once. Returns its id. */
export function define(element: (id: string) => string, name?: string): string {
  const content = element('')
  const before = known.get(content)
  if (before) return before
  const id = name ?? uid()
  known.set(content, id)
  defined.set(id, element(id))
  return id
}

const REFERENCE = /(?:url\(#|href="#)([\w-]+)/g
/** The definitions that a drawing uses, and those that they use. */
function definitionsFor(drawing: string): string {
  const found = new Map<string, string>()
  const collect = (text: string) => {
    for (const [, id] of text.matchAll(REFERENCE)) {
      const element = defined.get(id)
      if (!element || found.has(id)) continue
      found.set(id, element)
      collect(element)
    }
  }
  collect(drawing)
  return [...found.values()].join('')
}

/**
 * A drawing as a file that shows [left, top, width, height] of it. Ids are counted anew, so that equal drawings give
 * equal texts, whatever was drawn before them: the cache of finished pictures relies on it.
 */
export function svgFile([left, top, width, height]: number[], drawing: string): string {
  const ids = new Map<string, string>()
  const counted = (id: string) => {
    const name = ids.get(id) ?? `i${ids.size.toString(36)}`
    ids.set(id, name)
    return name
  }
  const defs = definitionsFor(drawing)
  const content = `${defs ? `<defs>${defs}</defs>` : ''}${drawing}`
  const plain = content.replace(/(url\(#|href="#| id=")([\w-]+)/g, (_, before, id) => before + counted(id))
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"` +
    ` viewBox="${left} ${top} ${width} ${height}">${plain}</svg>`
  )
}

// ---------------------------------------------------------------- filters, by name
const blur = (radius: number, room: number) => (id: string) =>
  `<filter id="${id}" x="${-room}%" y="${-room}%" width="${100 + 2 * room}%" height="${100 + 2 * room}%">` +
  `<feGaussianBlur stdDeviation="${radius}"/></filter>`
/** An ink line around the whole object: its shape, blurred and hardened, lies below it. */
const outline = (radius: number, slope: number, cut: number, opacity: number) => (id: string) =>
  `<filter id="${id}" x="-15%" y="-15%" width="130%" height="130%" color-interpolation-filters="sRGB">` +
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${radius}"/>` +
  `<feComponentTransfer result="shape"><feFuncA type="linear" slope="${slope}" intercept="${cut}"/></feComponentTransfer>` +
  `<feFlood flood-color="#3b2a5e" flood-opacity="${opacity}"/><feComposite in2="shape" operator="in" result="line"/>` +
  '<feMerge><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>'

define(blur(1.6, 20), 'blur2')
define(blur(4, 30), 'blur4')
define(blur(8, 50), 'blur8')
define(blur(20, 50), 'blur20')
define(outline(1.1, 5, -0.25, 0.82), 'outline')
define(outline(1.6, 7, -0.35, 1), 'outline-thick')
