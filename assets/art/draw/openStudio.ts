// The drawing runs in several processes, which need it as one file of plain JavaScript. The bundler also knows what
// each family imports, and so which pictures a change to a file can touch.
import { readdirSync, rmSync, statSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { type Plugin, rolldown } from 'rolldown'
import { minifySync } from 'rolldown/utils'
import { hashOf, Store } from './Store.ts'
import type { Stamps, Studio } from './Studio'

const root = fileURLToPath(new URL('../../../', import.meta.url))
const art = (path: string) => join(root, 'assets/art', path)
/** Inside the project, where a bundle finds its packages. */
const bundles = new Store(join(root, '.cache/art/code'))
const ENTRY = '\0studio'
const DAY = 86_400_000

type Modules = Map<string, { code: string; imports: readonly string[] }>
interface Bundle {
  Studio: typeof Studio
  /** What each file in families/ exports. */
  exportsByFile: Record<string, object>
}

let latest: { name: string; studio: Studio } | undefined

/** The studio for the drawing code as it is on disk now: the same one until that code changes. */
export async function openStudio(): Promise<Studio> {
  const modules: Modules = new Map()
  const build = await rolldown({
    input: ENTRY,
    cwd: root,
    platform: 'node',
    external: [/^node:/, 'sharp'],
    plugins: [entry(), collect(modules)],
  })
  const { output } = await build
    .generate({ format: 'esm', codeSplitting: false })
    .finally(() => build.close())
  const name = `${hashOf(output[0].code)}.mjs`
  bundles.put(name, output[0].code)
  const bundle: Bundle = await import(/* @vite-ignore */ pathToFileURL(bundles.path(name)).href)
  if (latest?.name === name) return latest.studio
  removeOldBundles()
  const store = resolve(root, process.env.ART_CACHE || '.cache/art/store')
  const studio = new bundle.Studio(store, stampsOf(modules, bundle))
  latest?.studio.retire()
  latest = { name, studio }
  return studio
}

function entry(): Plugin {
  const files = readdirSync(art('families'), { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.ts$/.test(file))
    .sort()
    .map(file => JSON.stringify(art(`families/${file}`)))
  const code = [
    `export { Studio } from ${JSON.stringify(art('draw/Studio.ts'))}`,
    ...files.map((file, i) => `import * as file${i} from ${file}`),
    `export const exportsByFile = { ${files.map((file, i) => `${file}: file${i}`)} }`,
  ].join('\n')
  return {
    name: 'entry',
    resolveId: id => (id === ENTRY ? id : null),
    load: id => (id === ENTRY ? code : null),
  }
}

const collect = (modules: Modules): Plugin => ({
  name: 'collect',
  moduleParsed({ id, code, importedIds }) {
    // Comments and formatting change no picture.
    const bare = minifySync(id, code ?? '', { compress: false, mangle: false })
    const imports = importedIds.map(file => resolve(file))
    modules.set(resolve(id), { code: hashOf(bare.errors.length > 0 ? (code ?? '') : bare.code), imports })
  },
})

/** The stamps hold no paths, so clones in different folders agree on them. */
function stampsOf(modules: Modules, { exportsByFile }: Bundle): Stamps {
  const stampOf = (file: string, except?: string) => {
    const reached = new Set([file])
    for (const id of reached)
      for (const next of modules.get(id)?.imports ?? []) if (next !== except) reached.add(next)
    return hashOf(...[...reached].map(id => modules.get(id)?.code ?? ''))
  }
  const everything = art('families/index.ts')
  const families = new Map<unknown, string>()
  for (const [file, exported] of Object.entries(exportsByFile)) {
    const stamp = stampOf(file)
    for (const family of Object.values(exported)) families.set(family, stamp)
  }
  const fallback = stampOf(everything)
  return {
    family: family => families.get(family) ?? fallback,
    render: stampOf(art('draw/render.ts')),
    layOut: stampOf(art('draw/layOut.ts'), everything),
    sheets: stampOf(art('draw/sheets.ts')),
  }
}

/** Younger ones may belong to another process that still runs. */
function removeOldBundles() {
  for (const name of readdirSync(bundles.folder)) {
    const file = bundles.path(name)
    const written = statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0
    if (written < Date.now() - DAY) rmSync(file, { force: true })
  }
}
