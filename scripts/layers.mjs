// Checks how the house is built: imports point down its layers, and no import loops exist at run time.
// Type-only imports may point anywhere. `node scripts/layers.mjs`
import { readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'
import { root } from './setup.mjs'

/** Lowest first; `features` lies above them all. */
const LAYERS = [['engine'], ['framework'], ['display'], ['core'], ['data', 'net', 'platform'], ['boot', 'ui']]
/** What each top folder may use of the others. */
const ROOMS = {
  src: ['src'],
  assets: ['assets', 'src'],
  content: ['content', 'src'],
  server: ['server', 'content', 'src', 'assets'],
  tests: ['tests', 'server', 'content', 'src', 'assets'],
}

const files = Object.keys(ROOMS).flatMap(room => sources(join(root, room)))
const known = new Set(files)
const imports = new Map(files.map(file => [file, importsOf(file)]))
const problems = [...files.flatMap(misplaced), ...loops()]

if (problems.length > 0) {
  console.error(problems.join('\n'))
  console.error(
    '\nA lower layer reaches a higher one through `service(...)`, an event or a type-only import; a loop is a hint that something lives in the wrong room (ARCHITECTURE.md, "Layers").',
  )
  process.exit(1)
}

function sources(folder) {
  return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) return sources(path)
    return /\.tsx?$/.test(entry.name) && !entry.name.endsWith('.d.ts') ? [path] : []
  })
}

function importsOf(file) {
  const text = readFileSync(file, 'utf8').replace(/\/\*[\s\S]*?\*\//g, '')
  const statements = text.matchAll(/^(?:import|export)\s+(?!type\b)(?:[\w*{][^'";]*?\sfrom\s+)?'([^']+)'/gm)
  return [...statements].map(([, target]) => locate(file, target)).filter(target => target !== undefined)
}

function locate(file, target) {
  const base = target.startsWith('@/')
    ? join(root, 'src', target.slice(2))
    : target.startsWith('#/')
      ? join(root, target.slice(2))
      : target.startsWith('.')
        ? resolve(dirname(file), target)
        : undefined
  if (!base) return undefined
  const tries = [base, `${base}.ts`, `${base}.tsx`, join(base, 'index.ts'), join(base, 'index.tsx')]
  return tries.find(path => known.has(path) && statSync(path).isFile())
}

function misplaced(file) {
  if (/\.test\.tsx?$/.test(file)) return []
  const from = place(file)
  return imports.get(file).flatMap(target => {
    const to = place(target)
    const wrongRoom = !ROOMS[from.room].includes(to.room)
    const upwards = from.room === 'src' && to.room === 'src' && to.rank > from.rank
    return wrongRoom || upwards ? [`${short(file)} must not import ${short(target)}`] : []
  })
}

function place(file) {
  const [room, folder] = short(file).split('/')
  const rank = LAYERS.findIndex(group => group.includes(folder))
  return { room, rank: rank < 0 ? LAYERS.length : rank }
}

function loops() {
  const state = new Map()
  const found = []
  const visit = (file, road) => {
    if (state.get(file) === 'done') return
    if (state.get(file) === 'open') {
      found.push(`import loop: ${[...road.slice(road.indexOf(file)), file].map(short).join(' → ')}`)
      return
    }
    state.set(file, 'open')
    for (const target of imports.get(file)) visit(target, [...road, file])
    state.set(file, 'done')
  }
  for (const file of files) visit(file, [])
  return found
}

function short(file) {
  return relative(root, file)
}
