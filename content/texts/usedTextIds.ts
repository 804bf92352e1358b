const CALL = /\b(?:getText|tip|explain|Refusal)\(\s*(['"])([^'"]+)\1/g
/** These take the id behind another value. */
const SECOND = /\b(?:wordsFor\(\w+, |announce\(\w+, |must\(.*, (?='\w+'\)$))(['"])(\w+)\1/gm
/** In prefabs, and where a feature describes panels and buttons. Plain words have no "_", and no six digits. */
const ATTRIBUTE =
  /\b(?:text|langKey|title|caption|heading|empty|hint|before|after)(?:=|: )(["'])(\d{6}|[A-Za-z]\w*_\w+|[A-Za-z]\w*\d)\1/g

/** The text ids that a piece of code or a prefab names outright. */
export const usedTextIds = (source: string): string[] => [
  ...new Set(
    [CALL, SECOND, ATTRIBUTE].flatMap(pattern => [...source.matchAll(pattern)].map(match => match[2]!)),
  ),
]
