// Draws panels of the gallery as players see them: on a phone in three languages and on a tablet, side by side.
//   npm run sheets -- Bag 'Buy energy'     without names: all of them, which takes a while
// Each becomes .cache/sheets/NAME.png.
import { spawn } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { requireChromium } from './browsers.mjs'
import { Tab } from './look/Tab.mjs'
import { ensureInstalled, root } from './setup.mjs'

const VIEWS = ['phone en', 'phone ru', 'phone zh_cn', 'tablet ru']
const HEIGHT = 844
const GROUPS = 2
/** Some samples add nodes of their own, which no panel closes. */
const clearScreen = `
  UI.CloseAllUI()
  for (const layer of new Set([UI.uiLayer, UI.battleLayer, UI.popLayer, UI.flyLayer, UI.tipsLayer, UI.topLayer]))
    layer.destroyChildren()`

await ensureInstalled()
const { default: sharp } = await import('sharp')
const folder = `${root}.cache/sheets`
mkdirSync(folder, { recursive: true })
// Without a browser the command ends here, before it has started a server.
const executablePath = requireChromium()
const server = spawn(process.execPath, ['scripts/start.mjs'], {
  cwd: root,
  env: { ...process.env, PORT: '0', WATCH: '0' },
})
const origin = await new Promise((resolve, reject) => {
  server.once('exit', () => reject(new Error('The game server has ended')))
  server.stdout.on('data', data => /http:\S+/.test(data) && resolve(/http:\S+/.exec(data)[0]))
})
const browser = await chromium.launch({
  executablePath,
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
})

const problems = []
const names = process.argv.slice(2)
let wanted = names.length > 0 ? names : undefined
await Promise.all(Array.from({ length: GROUPS }, drawSheets))
await browser.close()
server.kill()

/** Several groups of pages share the list. */
async function drawSheets(_, group) {
  const tabs = await Promise.all(VIEWS.map(openGallery))
  const known = await tabs[0].eval('Object.keys(samples)')
  wanted ??= [...known]
  for (let name = wanted.shift(); name; name = wanted.shift()) {
    if (!known.includes(name)) {
      console.log(`✗ no sample "${name}". There are:\n${known.join(' · ')}`)
      continue
    }
    const path = `${folder}/${name.replace(/[^\w]+/g, '-')}.png`
    try {
      await join(await Promise.all(tabs.map((tab, i) => shoot(tab, name, `.view-${group}-${i}`))), path)
      console.log(path)
    } catch (error) {
      console.log(`✗ ${name}: ${error.message}`)
    }
    for (const problem of new Set(problems.splice(0))) console.log(`  ! ${problem.slice(0, 300)}`)
  }
}

async function openGallery(view) {
  const [size, language] = view.split(' ')
  const address = `/?gallery=panels&player=rich&language=${language}`
  const tab = await Tab.make(browser, `${size} ${address}`, folder, problems)
  await tab.visit(origin)
  await tab.eval(`import('/tests/gallery/samples.ts').then(file => void (window.samples = file.samples))`)
  return tab
}

/** The page stays: loading the game anew for each panel would take most of the time. */
async function shoot(tab, name, file) {
  await tab.eval(clearScreen)
  await tab.eval(`samples[${JSON.stringify(name)}]()`)
  await tab.wait(1.5)
  return tab.shot(file)
}

async function join(paths, path) {
  const pictures = await Promise.all(
    paths.map(shot => sharp(shot).resize({ height: HEIGHT }).toBuffer({ resolveWithObject: true })),
  )
  let left = 0
  const placed = pictures.map(({ data, info }) => {
    const place = { input: data, left, top: 0 }
    left += info.width + 8
    return place
  })
  await sharp({ create: { width: left - 8, height: HEIGHT, channels: 3, background: '#fff' } })
    .composite(placed)
    .toFile(path)
}
