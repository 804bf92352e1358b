import { readFileSync } from 'node:fs'
import type { Script } from '../../scripts/bundling/firstVisit'

export const CLIENT = 'dist/client'

let scripts: Script[] | undefined

const builtScripts = (): Script[] => (scripts ??= JSON.parse(readFileSync('dist/scripts.json', 'utf8')))!

/** The built script that holds a source file, and all that load with it. */
function loadedWith(source: string): Script[] {
  const found = new Set(builtScripts().filter(({ modules }) => source in modules))
  for (const { imports } of found)
    for (const script of builtScripts()) if (imports.includes(script.file)) found.add(script)
  return [...found]
}

export const scriptsOf = (source: string): string[] => loadedWith(source).map(({ file }) => `/${file}`)

/** The source files that load before the first scene, with their bytes before minifying. */
export const startModules = (): [path: string, bytes: number][] =>
  loadedWith('src/main.ts').flatMap(({ modules }) => Object.entries(modules))
