import { Color } from '../geometry/Color'
import type { TextSpan } from './TextRenderer'

const TAG = /<color=(#?[0-9a-f]{6}(?:[0-9a-f]{2})?)>|<(u|br ?\/?|\/u|\/color|\/c)>/gi
const ENTITIES: Readonly<Record<string, string>> = { '&lt;': '<', '&gt;': '>', '&amp;': '&' }

/** Makes a player's text safe to stand in a rich text: it shows as it was written. */
export const escapeRichText = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')

/** Only whole, known tags are markup; anything else is text, so that nothing anybody wrote gets lost. */
export function parseMarkup(markup: string): TextSpan[] {
  const spans: TextSpan[] = []
  const colors: Color[] = []
  let underlines = 0
  let end = 0
  const add = (text: string) => {
    if (text === '') return
    const plain = text.replace(/&(?:lt|gt|amp);/g, entity => ENTITIES[entity]!)
    spans.push({ text: plain, color: colors.at(-1), underline: underlines > 0 })
  }
  for (const { 0: tag, 1: color, 2: word = '', index } of markup.matchAll(TAG)) {
    const name = word.toLowerCase()
    add(markup.slice(end, index))
    end = index + tag.length
    if (color) colors.push(Color.fromHex(color))
    else if (name === 'u') underlines++
    else if (name === '/u') underlines = Math.max(0, underlines - 1)
    else if (name.startsWith('/')) colors.pop()
    else add('\n')
  }
  add(markup.slice(end))
  return spans
}
