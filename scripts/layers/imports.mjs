// Finds what a source file loads at run time. It matches patterns instead of parsing, which is much faster,
// and so relies on the formatter's style: single quotes, and statements that begin a line.
import { posix } from 'node:path'

const STRING_OR_COMMENT =
  /('(?:[^'\\\n]|\\.)*'|"(?:[^"\\\n]|\\.)*"|`(?:[^`\\]|\\.)*`)|\/\/.*|\/\*[\s\S]*?\*\//g
const STATEMENT = /^(?:import|export)\s+(?!type\b)(?:[\w*{][^'";=()]*?\sfrom\s+)?'([^']+)'/gm
/** `typeof import('a')` and `import('a').Name` are types. */
const CALL = /(?<!typeof\s+)\bimport\(\s*['`]([^'`]+)['`](?!\s*\)\.(?!then\b|catch\b|finally\b))/g
const GLOB = /\bimport\.meta\.glob\b[^'`]*?\(\s*(\[(?:\s*['`][^'`]*['`],?)*\s*\]|['`][^'`]*['`])/g
const ENDINGS = ['', '.ts', '.tsx', '/index.ts', '/index.tsx']

/**
 * Each `target` is a path of `sources` or the name of a package. `isStatic` marks import statements,
 * as opposed to `import()` and `import.meta.glob`. Type-only imports are left out.
 */
export function importsOf(file, sources) {
  const code = sources.get(file).replace(STRING_OR_COMMENT, '$1')
  const all = pattern => [...code.matchAll(pattern)].map(match => match[1])
  const stated = all(STATEMENT).flatMap(name => locate(file, name, sources))
  const called = all(CALL).flatMap(name =>
    name.includes('${')
      ? expand(file, [name.replace(/\$\{.*?\}/g, '*')], sources)
      : locate(file, name, sources),
  )
  const globbed = all(GLOB).flatMap(list =>
    expand(file, list.match(/(?<=['`])!?[./@#*][^'`]*/g) ?? [], sources),
  )
  return [
    ...stated.map(target => ({ target, isStatic: true })),
    ...[...called, ...globbed].map(target => ({ target, isStatic: false })),
  ]
}

/** Undefined for a package. */
function fromRoot(file, name) {
  if (name.startsWith('@/')) return posix.join('src', name.slice(2))
  if (/^#?\//.test(name)) return posix.normalize(name.replace(/^#?\//, ''))
  if (name.startsWith('.')) return posix.join(posix.dirname(file), name)
  return name.startsWith('**') ? name : undefined
}

function locate(file, name, sources) {
  const base = fromRoot(file, name)?.replace(/\/?(\?.*)?$/, '')
  if (base === undefined) return [name.match(/^(@[^/]+\/)?[^/]+/)[0]]
  const ending = ENDINGS.find(ending => sources.has(base + ending))
  return ending === undefined ? [] : [base + ending]
}

function expand(file, globs, sources) {
  const patterns = list => list.map(glob => toPattern(fromRoot(file, glob) ?? glob))
  const wanted = patterns(globs.filter(glob => !glob.startsWith('!')))
  const unwanted = patterns(globs.filter(glob => glob.startsWith('!')).map(glob => glob.slice(1)))
  return [...sources.keys()].filter(
    path => path !== file && wanted.some(one => one.test(path)) && !unwanted.some(one => one.test(path)),
  )
}

function toPattern(glob) {
  const signs = { '**/': '(.*/)?', '**': '.*', '*': '[^/]*', '?': '[^/]', '{': '(', '}': ')', ',': '|' }
  return new RegExp(`^${glob.replace(/\*\*\/?|[^\w/]/g, sign => signs[sign] ?? `\\${sign}`)}$`)
}
