const CALL = /\b(?:getText|tip|explain|Refusal)\(\s*(['"])([^'"]+)\1/g
/** These take the id behind another value. */
const SECOND = /\b(?:wordsFor\(\w+, |announce\(\w+, |must\(.*, (?='\w+'\)$))(['"])(\w+)\1/gm
// In prefabs an attribute may also hold plain words; ids end in a number.
const ATTRIBUTE = /\b(?:text|langKey|title)=(["'])(\d{6}|[A-Za-z]\w*\d)\1/g

/** The text ids that a piece of code or a prefab names outright. */
export const usedTextIds = (source: string): string[] => [
  ...new Set(
    [CALL, SECOND, ATTRIBUTE].flatMap(pattern => [...source.matchAll(pattern)].map(match => match[2]!)),
  ),
]
