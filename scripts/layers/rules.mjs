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
const VIEW = /^(src\/(display|boot|ui|features)\/|src\/main\.ts$|assets\/(?!art\/))/
const MINI_EDITION = /^src\/platform\/mini\//
const TEST = /\.test\.tsx?$/

/** Each rule answers a forbidden import with what to do instead. The first answer is reported. */
const RULES = [
  (from, to) =>
    from.top === 'server' &&
    (VIEW.test(to.path) || RENDERER.test(to.path)) &&
    'The server shows nothing. Move what both sides need to src/core, src/data or content/.',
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
    to.top === 'src' &&
    !/^src\/(net\/ids|core\/const)\//.test(to.path) &&
    'Of the client, the protocol may load only src/net/ids and src/core/const. Write `import type`, or move the constant there.',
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
  return [
    ...strayFolders(files),
    ...forbiddenImports(imports),
    ...featureLoops(imports),
    ...fileLoops(imports),
  ]
}

/** A package has only a `path`, its name. `rank` is -1 outside the layers. */
function place(path) {
  const [top, folder, name] = path.split('/')
  const inSrc = top === 'src'
  return {
    path,
    top: folder && TOP_FOLDERS.includes(top) ? top : undefined,
    rank: inSrc ? LAYERS.findIndex(layer => layer.includes(folder)) : -1,
    feature: inSrc && folder === 'features' ? name : undefined,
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
  /** For each feature, the features that it imports, each with one file that does so. */
  const uses = new Map()
  for (const [file, loads] of imports) {
    const from = place(file)
    if (!from.feature) continue
    if (!uses.has(from.feature)) uses.set(from.feature, new Map())
    for (const to of loads.map(({ target }) => place(target)))
      if (crossesFeatures(from, to)) uses.get(from.feature).set(to.feature, file)
  }
  return loops(uses.keys(), feature => uses.get(feature)?.keys() ?? []).map(loop =>
    [
      `features import each other: ${loop.join(' → ')}`,
      ...loop.slice(1).map((next, at) => `${uses.get(loop[at]).get(next)} imports ${next}`),
      'Turn one direction into a service, an event or a message, or move the shared code down a layer.',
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
