import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('../..', import.meta.url))

/** The source texts of folders without their comments, by path. Tests and picture recipes are left out. */
const sourcesIn = (...folders: string[]) =>
  new Map(
    folders
      .flatMap(folder => readdirSync(root + folder, { recursive: true }).map(path => `${folder}/${path}`))
      .filter(path => /\.tsx?$/.test(path) && !/\.test\.tsx?$|^assets\/art\//.test(path))
      .map(path => [path, readFileSync(root + path, 'utf8').replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*/gm, '')]),
  )

const client = sourcesIn('src', 'assets')
export const gallery = sourcesIn('tests/gallery')

/** The first group of every match in the sources, each once. */
export function everywhere(pattern: RegExp, isWanted = (_path: string) => true, sources = client): string[] {
  const texts = [...sources].filter(([path]) => isWanted(path))
  return [...new Set(texts.flatMap(([, text]) => [...text.matchAll(pattern)].map(match => match[1]!)))]
}
