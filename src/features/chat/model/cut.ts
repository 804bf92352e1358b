let segmenter: Intl.Segmenter | undefined

/** The text, or its first `most` UTF-16 units and "...". The cut never falls inside a character or a joined emoji. */
export function cut(text: string, most: number): string {
  if (text.length <= most) return text
  segmenter ??= new Intl.Segmenter()
  const end = segmenter.segment(text).containing(Math.max(0, most))?.index ?? 0
  return `${text.slice(0, end)}...`
}
