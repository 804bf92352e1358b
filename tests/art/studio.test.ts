import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { allPictures, scaleOf, sourceOf } from '#/assets/art/catalogue'
import { openStudio } from '#/assets/art/draw/openStudio'
import type { Studio } from '#/assets/art/draw/Studio'
import { groupOf, type Recipe } from '#/assets/art/families/family'

const LINE = 'texture/marchLine/marchLine'

test('only what is asked for is drawn, and a change that alters no picture renders and packs nothing', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'pictures-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const Bundled = (await openStudio()).constructor as typeof Studio
  const afterChangeTo = (changed: string) =>
    new Bundled(folder, { family: ({ name }) => `${name === changed}`, render: '', layOut: '', sheets: '' })
  const drawn = (studio: Studio) => Object.keys(studio.manifest().pictures)

  const first = await afterChangeTo('nothing').finish(['march-line'])
  const files = readdirSync(folder)
  expect(files).toContain(first.sheets[0]!.file)
  expect(drawn(afterChangeTo('icons'))).toEqual([LINE])

  const studio = afterChangeTo('march-line')
  expect(studio.manifest().undrawn).toContain(LINE)
  expect(await studio.finish(['march-line'])).toEqual(first)
  // Only the record of the layout is new.
  expect(readdirSync(folder)).toHaveLength(files.length + 1)
})

/** Groups that come with a scene and are counted with it. */
const OF_SCENES = /^(kit|title|home-.+|world-.+|battle-.+)$/
/** Texture pixels before trimming; as a file, so many weigh 100 to 150 kB. */
const MOST = 1_500_000

test('no picture of a panel brings a large sheet along', () => {
  const groups = new Map<string, Map<Recipe, number>>()
  for (const path of allPictures()) {
    const source = sourceOf(path)
    const name = groupOf(source.family, path)
    // A single picture, with its shadow or its other state, is as large as it needs to be.
    if (OF_SCENES.test(name) || path.startsWith(name)) continue
    const { recipe } = source
    const pixels = recipe.width * recipe.height * scaleOf(source) ** 2
    groups.set(name, (groups.get(name) ?? new Map()).set(recipe, pixels))
  }
  const heavy = [...groups].filter(([, sizes]) => [...sizes.values()].reduce((a, b) => a + b) > MOST)
  expect(
    heavy.map(([name]) => name),
    'Leave out `group`, or split it into what shows together',
  ).toEqual([])
})
