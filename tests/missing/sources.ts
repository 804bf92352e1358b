import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('../..', import.meta.url))

/** The client's source texts without their comments, by path. Tests and picture recipes are left out. */
export const sources = new Map(
  ['src', 'assets']
    .flatMap(room => readdirSync(root + room, { recursive: true }).map(path => `${room}/${path}`))
    .filter(path => /\.tsx?$/.test(path) && !/\.test\.tsx?$|^assets\/art\//.test(path))
    .map(path => [path, readFileSync(root + path, 'utf8').replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*/gm, '')]),
)

/** The first group of every match in the sources, each once. */
export function everywhere(pattern: RegExp, isWanted = (_path: string) => true): string[] {
  const texts = [...sources].filter(([path]) => isWanted(path))
  return [...new Set(texts.flatMap(([, text]) => [...text.matchAll(pattern)].map(match => match[1]!)))]
}
