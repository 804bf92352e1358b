// Checks the imports of the whole project against ARCHITECTURE.md, "Layers": `node scripts/layers.mjs`
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { findProblems, TOP_FOLDERS, unusedFiles } from './layers/rules.mjs'
import { root } from './setup.mjs'

/**
 * A top folder that doesn't exist is skipped, since readdirSync would throw on it. Paths stay
 * relative to the root, because the rules match prefixes such as `src/`.
 */
const paths = TOP_FOLDERS.filter(folder => existsSync(root + folder)).flatMap(sourcesIn)
const sources = new Map(paths.map(path => [path, readFileSync(root + path, 'utf8')]))
const problems = [...findProblems(sources), ...unusedFiles(sources)]

if (problems.length > 0) {
  console.error(`${problems.join('\n')}\n\nThe rules: ARCHITECTURE.md, "Layers".`)
  process.exit(1)
}

function sourcesIn(folder) {
  return readdirSync(root + folder, { withFileTypes: true }).flatMap(entry => {
    const path = `${folder}/${entry.name}`
    if (entry.isDirectory()) return sourcesIn(path)
    // Declaration files are left out, so unusedFiles can't report them as imported by nobody.
    return /\.tsx?$/.test(path) && !path.endsWith('.d.ts') ? [path] : []
  })
}
