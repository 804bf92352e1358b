// Plays the game in a browser and joins six screenshots into the README's strip: `npm run screenshots`.
import { spawnSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { ensureInstalled, root } from './setup.mjs'

/** The steps of `npm run look` that lead to each picture, from where the last one was taken. */
const SHOTS = {
  island: ['restart', 'open rich phone en'],
  hero: ['tap HeroBtn', 'tap hero109'],
  alliance: ['back', 'tap allianceBtn'],
  world: ['back', 'tap BtnWorld', 'wait 6'],
  events: ['tap activityBtnNode'],
  chat: ['back', 'tap chatStrip'],
}
const [WIDTH, HEIGHT, GAP] = [260, 563, 8]

await ensureInstalled()
const { default: sharp } = await import('sharp')
const steps = Object.entries(SHOTS).flatMap(([name, way]) => [...way, `shot ${name}`])
const options = { cwd: root, stdio: 'inherit' }
const { status } = spawnSync(process.execPath, ['scripts/look.mjs', ...steps, 'end'], options)
if (status !== 0) process.exit(1)

const pictures = await Promise.all(
  Object.keys(SHOTS).map(async (name, i) => ({
    input: await sharp(`${root}.cache/look/${name}.png`).resize(WIDTH, HEIGHT).toBuffer(),
    left: i * (WIDTH + GAP),
    top: 0,
  })),
)
const width = pictures.length * (WIDTH + GAP) - GAP
mkdirSync(`${root}docs`, { recursive: true })
await sharp({ create: { width, height: HEIGHT, channels: 4, background: '#0000' } })
  .composite(pictures)
  .webp({ quality: 72 })
  .toFile(`${root}docs/screens.webp`)
