// Measures our way of doing things against the plainest way: `npm run bench`, or `npm run bench sprites phone`.
import { execFileSync } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { findChromium } from './browsers.mjs'
import { ensureInstalled, root } from './setup.mjs'

await ensureInstalled()
const { createServer } = await import('vite')
const { chromium } = await import('playwright-core')

/** Milliseconds for one bench. On a new clone the first also waits for its pictures to be drawn. */
const PATIENCE = 300_000

/** A ratio so many times below its limit speaks of a side that does nothing. */
const FAR_BELOW = 10

const wanted = process.argv.slice(2)
const names = readdirSync(`${root}tests/bench`)
  .filter(file => file.endsWith('.ts'))
  .map(file => file.slice(0, -3))
const isWanted = name => wanted.length === 0 || wanted.includes(name)
const unknown = wanted.filter(name => name !== 'phone' && !names.includes(name))
if (unknown.length > 0) {
  console.error(`There is no bench "${unknown[0]}". There are: ${names.join(' ')} phone`)
  process.exit(1)
}

const server = await createServer({
  root,
  configFile: `${root}vite.config.ts`,
  logLevel: 'error',
  // Isolated pages get a clock fine enough for single frames.
  server: {
    port: 0,
    hmr: false,
    headers: {
      'Cross-Origin-Opener-Policy': 'same-origin',
      'Cross-Origin-Embedder-Policy': 'require-corp',
    },
  },
})
await server.listen()
let browser
const rows = []
try {
  for (const name of names.filter(isWanted)) await attempt(name, () => run(`/tests/bench/${name}.ts`))
  if (rows.length > 0) console.table(rows)
  if (isWanted('phone')) await attempt('phone', runPhone)
} finally {
  await browser?.close()
  await server.close()
}
// The game servers of some benches still have timers.
process.exit()

/** A bench that fails says so and fails the command; the others still run. */
async function attempt(name, work) {
  try {
    await work()
  } catch (error) {
    console.error(`✗ ${name}: ${error.stack ?? error}`)
    process.exitCode = 1
  }
}

async function run(file) {
  const { measure } = await server.ssrLoadModule('/tests/bench/parts/Bench.ts')
  const { default: bench } = await server.ssrLoadModule(file)
  const { name, limit, budget } = bench
  const result = bench.place === 'browser' ? await inBrowser(file) : await quietly(() => measure(bench))
  console.log(`${name} ${result.ratio.toFixed(2)}`)
  rows.push({
    measurement: name,
    ratio: Number(result.ratio.toFixed(2)),
    'at most': limit ?? (budget ? `${budget.toFixed(1)} ms` : ''),
    'ours, ms': Number(result.ours.toFixed(3)),
    'bare, ms': Number(result.bare.toFixed(3)),
    ours: bench.ours,
    bare: bench.bare,
  })
  if (limit && !(result.ratio <= limit)) throw `the ratio is above ${limit}`
  if (limit && result.ratio < limit / FAR_BELOW)
    throw `the ratio is far below ${limit}: was anything measured?`
  if (budget && !(result.ours <= budget))
    throw `${result.ours.toFixed(1)} ms are more than ${budget.toFixed(1)}`
}

async function runPhone() {
  // Without a browser it fails here, and not after the build.
  findChromium()
  execFileSync(process.execPath, ['scripts/build.mjs'], { cwd: root, stdio: 'inherit' })
  const { phoneTable } = await server.ssrLoadModule('/tests/phone/table.ts')
  const { table, rounds } = await quietly(phoneTable)
  console.log(rounds)
  console.table(table)
  if (table.some(row => !row.holds)) throw 'a figure is above its limit'
}

/** The client writes its own timings to the log. */
async function quietly(work) {
  const { log } = console
  console.log = () => {}
  try {
    return await work()
  } finally {
    console.log = log
  }
}

async function inBrowser(file) {
  browser ??= await chromium.launch({
    executablePath: findChromium(),
    args: ['--no-sandbox', '--js-flags=--expose-gc', '--enable-precise-memory-info'],
  })
  const page = await browser.newPage()
  let timer
  const failure = new Promise((_, reject) => {
    page.on('pageerror', reject)
    page.on('crash', () => reject(new Error('The page crashed')))
    timer = setTimeout(() => reject(new Error(`No result after ${PATIENCE / 1000} s`)), PATIENCE)
  })
  page.on('console', message => message.type() === 'error' && console.error(message.text()))
  const measured = async () => {
    await page.goto(`${server.resolvedUrls.local[0]}tests/bench/parts/page.html`)
    return page.evaluate(async file => {
      const { measure } = await import('/tests/bench/parts/Bench.ts')
      const { default: bench } = await import(file)
      return measure(bench)
    }, file)
  }
  try {
    return await Promise.race([measured(), failure])
  } finally {
    clearTimeout(timer)
    await page.close()
  }
}
