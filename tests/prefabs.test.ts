/*
 * Loads all assets except pictures, then makes each prefab once and gathers its faults into a
 * single list, so one failure shows them all. The picture catalogue and the text service are
 * replaced before anything loads, so that lookups are recorded instead of answered. Loading
 * happens at the top level because the table of tests needs the prefabs before any test runs. The
 * recorded texts and missing pictures are shared, and each test clears them first.
 */
import { expect, test } from 'vitest'
import { allPictures, picture } from '#/assets/art/catalogue'
import { allTexts } from '#/content/texts'
import { LocalComponent } from '@/core/local'
import { assets, type Component, EventHandler, installAssets, instantiate, type Node, Prefab } from '@/engine'
import { replaceService } from '@/framework/service'

/** Texts that a prefab names, besides plain signs such as "0/0". */
const texts = new Set<string>()
/**
 * Records words and numbers of exactly six digits: "100200" is kept, "0/0" and "12345" are not.
 * The id itself comes back as the text.
 */
const readText = (id: string | number) => {
  if (/^[A-Za-z]\w*$|^\d{6}$/.test(String(id))) texts.add(String(id))
  return String(id)
}

function* tree(node: Node): Generator<Node> {
  yield node
  for (const child of node.children) yield* tree(child)
}

const entriesOf = (component: Component) => Object.entries(component) as [string, unknown][]

function faultsOf(root: Node): string[] {
  const faults: string[] = []
  for (const node of tree(root))
    for (const component of node.components) {
      const place = `${component.name} on "${node.name}"`
      const fields = component as unknown as Record<string, unknown>
      for (const field of component.boundFields ?? [])
        if (fields[field] === undefined) faults.push(`${place}: ${field} is bound to nothing`)
      // Flattening covers both a field with one handler and a field with a list of them.
      for (const handler of entriesOf(component).flatMap(([, value]) => value))
        if (handler instanceof EventHandler && !answers(handler))
          faults.push(`${place}: no handler ${handler.component}.${handler.handler}`)
      if (component instanceof LocalComponent) readText(component.langKey)
    }
  return faults
}

/**
 * A handler without a target, or whose target lacks the component, yields undefined here and so
 * counts as unanswered.
 */
function answers({ target, component, handler }: EventHandler): boolean {
  const found = target?.getComponent(component) as Record<string, unknown> | null | undefined
  return typeof found?.[handler] === 'function'
}

/**
 * Never rejects on a load error but hands it on as a value, so one bad asset doesn't hide the
 * others.
 */
async function load(path: string): Promise<{ error: unknown; asset?: object | null }> {
  return new Promise(resolve => assets.load(path, null, (error, asset) => resolve({ error, asset })))
}

installAssets({ pictures: { find: picture, paths: allPictures } })
replaceService('local', { getText: readText, IsLoaded: false })
const pictures = new Set(allPictures())
const paths = assets.paths().filter(path => !pictures.has(path))
const loaded = await Promise.all(paths.map(async path => ({ path, ...(await load(path)) })))

test('every asset loads', () => {
  expect(loaded.filter(({ error }) => error).map(({ path, error }) => `${path}: ${error}`)).toEqual([])
})

const prefabs = loaded.flatMap(({ path, asset }) => (asset instanceof Prefab ? [[path, asset] as const] : []))

test.each(prefabs)(
  '%s can be made: all is bound, and its handlers, pictures and texts are there',
  (_, prefab) => {
    texts.clear()
    assets.missingPictures.clear()
    // The order matters: making the prefab and walking its tree fill the two sets that the next
    // entries read.
    expect([
      ...faultsOf(instantiate(prefab)),
      ...[...assets.missingPictures].map(missing => `no picture "${missing}"`),
      ...[...texts].filter(id => !Object.hasOwn(allTexts, id)).map(id => `no text "${id}"`),
    ]).toEqual([])
  },
)
