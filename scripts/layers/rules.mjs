// Who may import whom. ARCHITECTURE.md, "Layers", says the same in words.
import { importsOf } from './imports.mjs'

/** The folders of `src/`, lowest first. */
const LAYERS = [
  ['engine'],
  ['framework'],
  ['display'],
  ['core'],
  ['data', 'net', 'platform'],
  ['boot', 'ui'],
  ['features'],
  ['main.ts'],
]

/** What each top folder may import of the others. */
const MAY_USE = {
  src: [],
  assets: ['src'],
  content: ['src'],
  protocol: ['content', 'src'],
  server: ['protocol', 'content', 'src', 'assets'],
  tests: ['server', 'protocol', 'content', 'src', 'assets'],
}
export const TOP_FOLDERS = Object.keys(MAY_USE)

/** The files whose job is to find what lies above them, with what each may load by `import.meta.glob`. */
const FINDERS = {
  'src/boot/features.ts': /^src\/features\/[^/]+\/feature\.ts$/,
  'src/engine/assets/packaged.ts': /^assets\//,
  'src/engine/view/text/fonts.ts': /^assets\/fonts\//,
}

const CLIENT = /^(src|assets)\//
const RENDERER = /^(pixi\.js$|@pixi\/|src\/engine\/view\/)/
const NEEDS_A_PAGE = /^(src\/engine\/(view|device\/browser)\/|src\/main\.ts$|tests\/)/
/** The tables that the client has downloaded. */
const CLIENT_TABLES = /^src\/core\/table\//
const VIEW = /^(src\/(display|boot|ui|features)\/|src\/main\.ts$|assets\/(?!art\/))/
const PROTOCOL_MAY_USE = /^(protocol|content|src\/net\/ids|src\/core\/const)\//
const MINI_EDITION = /^src\/platform\/mini\//
const TEST = /\.test\.tsx?$/

/** Each rule answers a forbidden import with what to do instead. The first answer is reported. */
const RULES = [
  (from, to) =>
    from.top === 'server' &&
    (VIEW.test(to.path) || RENDERER.test(to.path)) &&
    'The server shows nothing. Move what both sides need to src/core, src/data or content/.',
  (from, to) =>
    from.top === 'server' &&
    CLIENT_TABLES.test(to.path) &&
    'These tables are empty on the server. Import them from content/tables/, and `setting` from server/core/settings.ts.',
  (from, to) =>
    RENDERER.test(to.path) &&
    !NEEDS_A_PAGE.test(from.path) &&
    "Only src/engine/view knows the renderer. Use the nodes and components of '@/engine'; a new way to draw is a painter in src/engine/view/painters.",
  (from, to) =>
    CLIENT.test(from.path) &&
    (to.top === 'protocol' || to.path === 'zod') &&
    'Schemas stay out of the client. Write `import type`; a value that both sides need belongs in src/core/const.',
  (from, to) =>
    CLIENT.test(from.path) &&
    MINI_EDITION.test(to.path) &&
    !MINI_EDITION.test(from.path) &&
    from.path !== 'src/main.ts' &&
    'The mini-game edition stays out of the native download. Reach it by a service that its install.ts provides.',
  (from, to) =>
    from.top === 'protocol' &&
    to.top &&
    !PROTOCOL_MAY_USE.test(to.path) &&
    'Of the client, the protocol may use only src/net/ids and src/core/const, types included. Describe the record in protocol/, and let both ends import it from there.',
  (from, to) =>
    to.top &&
    to.top !== from.top &&
    !MAY_USE[from.top].includes(to.top) &&
    `${from.top}/ may not load ${to.top}/. Write \`import type\`, or move what both need down into src/. The client gets answers from NET, tables from TABLE and prefabs by their path.`,
  (from, to) =>
    from.rank >= 0 &&
    to.rank > from.rank &&
    'Imports point down the layers. Reach up through `service(...)`, an event or `import type`, or move the shared code down.',
  (from, to) =>
    crossesFeatures(from, to) &&
    to.path !== `src/features/${to.feature}/index.ts` &&
    `That is inside another feature. Import '@/features/${to.feature}' and export it from the index.ts there, or use a service, an event or a message.`,
]

/** `sources` holds the text of each file by its path from the project's root. */
export function findProblems(sources) {
  const files = [...sources.keys()].filter(file => !TEST.test(file))
  const imports = new Map(files.map(file => [file, importsOf(file, sources)]))
  const protocol = files.filter(file => file.startsWith('protocol/'))
  const withTypes = typesAsValues(sources)
  const protocolUses = protocol.map(file => [file, importsOf(file, withTypes)])
  return [
    ...strayFolders(files),
    ...forbiddenImports(new Map([...imports, ...protocolUses])),
    ...featureLoops(imports),
    ...folderLoops(imports),
    ...fileLoops(imports),
  ]
}

/** A package has only a `path`, its name. `rank` is -1 outside the layers. A `room` is a folder or file of a feature. */
function place(path) {
  const [top, folder, name, inside] = path.split('/')
  const inSrc = top === 'src'
  const feature = inSrc && folder === 'features' ? name : undefined
  return {
    path,
    top: folder && TOP_FOLDERS.includes(top) ? top : undefined,
    rank: inSrc ? LAYERS.findIndex(layer => layer.includes(folder)) : -1,
    feature,
    room: feature && `${feature}/${inside}`,
  }
}

function crossesFeatures(from, to) {
  return from.feature && to.feature && from.feature !== to.feature
}

function strayFolders(files) {
  const strays = files.map(place).filter(({ top, rank }) => top === 'src' && rank < 0)
  return [...new Set(strays.map(({ path }) => path.split('/')[1]))].map(
    name => `src/${name} belongs to no layer\n  Move it into one; a feature lives in src/features/<name>/.`,
  )
}

function forbiddenImports(imports) {
  return [...imports].flatMap(([file, loads]) => {
    const from = place(file)
    return loads.flatMap(({ target, isStatic }) => {
      if (!isStatic && FINDERS[file]?.test(target)) return []
      const to = place(target)
      const advice = RULES.map(rule => rule(from, to)).find(Boolean)
      return advice ? [`${file} must not import ${target}\n  ${advice}`] : []
    })
  })
}

function featureLoops(imports) {
  return groupLoops(imports, ({ feature }) => feature, crossesFeatures, {
    problem: 'features import each other',
    advice: 'Turn one direction into a service, an event or a message, or move the shared code down a layer.',
  })
}

/** What loads on demand may lead back: a list opens a panel, whose button opens the list. */
function folderLoops(imports) {
  const stated = new Map([...imports].map(([file, loads]) => [file, loads.filter(one => one.isStatic)]))
  const isWithin = (from, to) => from.feature === to.feature && from.room !== to.room
  return groupLoops(stated, ({ room }) => room, isWithin, {
    problem: 'folders of a feature import each other',
    advice: 'Move a file to those that it builds on, or what both need into a folder below them.',
  })
}

/** Loops between groups of files. `counts` tells which imports lead from one group to another. */
function groupLoops(imports, groupOf, counts, { problem, advice }) {
  /** For each group, the groups that it imports, each with one file that does so. */
  const uses = new Map()
  for (const [file, loads] of imports) {
    const from = place(file)
    const group = groupOf(from)
    if (!group) continue
    if (!uses.has(group)) uses.set(group, new Map())
    for (const to of loads.map(({ target }) => place(target)))
      if (counts(from, to)) uses.get(group).set(groupOf(to), file)
  }
  return loops(uses.keys(), group => uses.get(group)?.keys() ?? []).map(loop =>
    [
      `${problem}: ${loop.join(' → ')}`,
      ...loop.slice(1).map((next, at) => `${uses.get(loop[at]).get(next)} imports ${next}`),
      advice,
    ].join('\n  '),
  )
}

function fileLoops(imports) {
  const stated = file => (imports.get(file) ?? []).filter(one => one.isStatic).map(one => one.target)
  return loops(imports.keys(), stated).map(
    loop =>
      `import loop: ${loop.join(' → ')}\n  Write \`import type\`, or move what they share into a file of its own.`,
  )
}

/** Files that are found without an import: by the page, the compiler or another thread. */
const ENTRIES = /^src\/main\.ts$|^src\/engine\/jsx-dev-runtime\.ts$|\/worker\.ts$|^tests\/|\.test\.tsx?$/
/** Types that reach everywhere. */
const DECLARATIONS = /^declare (module|global)\b/m

/** Files that nobody imports. Type-only imports count, and so do those of tests. */
export function unusedFiles(sources) {
  const withTypes = typesAsValues(sources)
  const used = new Set(
    [...sources.keys()].flatMap(file => importsOf(file, withTypes).map(({ target }) => target)),
  )
  return [...sources]
    .filter(([file, code]) => !used.has(file) && !ENTRIES.test(file) && !DECLARATIONS.test(code))
    .map(
      ([file]) =>
        `${file} is imported by nobody\n  Use it, export it from the index.ts beside it, or delete it.`,
    )
}

/** The sources with each type-only import written as one that loads. */
function typesAsValues(sources) {
  return new Map(
    [...sources].map(([file, code]) => [
      file,
      code
        .replace(/^(import|export) type\b/gm, '$1')
        .replace(/(import\('[^']+'\))\.|typeof (?=import\()/g, '$1 '),
    ]),
  )
}

/** Each loop begins and ends with the same node. */
function loops(nodes, nextOf) {
  const done = new Set()
  const road = []
  const found = []
  const visit = node => {
    if (done.has(node)) return
    if (road.includes(node)) {
      found.push([...road.slice(road.indexOf(node)), node])
      return
    }
    road.push(node)
    for (const next of nextOf(node)) visit(next)
    done.add(road.pop())
  }
  for (const node of nodes) visit(node)
  return found
}
