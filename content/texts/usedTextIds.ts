const CALL = /\bgetText\(\s*(['"])([^'"]+)\1/g
// In prefabs an attribute may also hold plain words; ids end in a number.
const ATTRIBUTE = /\b(?:text|langKey|title)=(["'])(\d{6}|[A-Za-z]\w*\d)\1/g

/** The text ids that a piece of code or a prefab names outright. */
export const usedTextIds = (source: string): string[] => [
  ...new Set([CALL, ATTRIBUTE].flatMap(pattern => [...source.matchAll(pattern)].map(match => match[2]))),
]
