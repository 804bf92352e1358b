// Measures our way of doing things against the plainest way: `npm run bench`, or `npm run bench sprites boot`.
import { readdirSync } from 'node:fs'
import { findChromium } from './chromium.mjs'
import { ensureInstalled, root } from './setup.mjs'

ensureInstalled()
const { createServer } = await import('vite')
const { chromium } = await import('playwright-core')

const wanted = process.argv.slice(2)
const files = readdirSync(`${root}tests/bench`)
  .filter(file => file.endsWith('.ts') && (wanted.length === 0 || wanted.includes(file.slice(0, -3))))
  .map(file => `/tests/bench/${file}`)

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
  const { measure } = await server.ssrLoadModule('/tests/bench/parts/Bench.ts')
  for (const file of files) {
    const { default: bench } = await server.ssrLoadModule(file)
    const result = bench.place === 'browser' ? await inBrowser(file) : await quietly(() => measure(bench))
    console.log(`${bench.name} ${result.ratio.toFixed(2)}`)
    rows.push({
      measurement: bench.name,
      ratio: Number(result.ratio.toFixed(2)),
      'at most': bench.limit ?? '',
      'ours, ms': Number(result.ours.toFixed(3)),
      'bare, ms': Number(result.bare.toFixed(3)),
      ours: bench.ours,
      bare: bench.bare,
    })
    if (bench.limit && result.ratio > bench.limit) process.exitCode = 1
  }
} finally {
  await browser?.close()
  await server.close()
}
if (rows.length > 0) console.table(rows)
if (wanted.length === 0 || wanted.includes('boot')) {
  const { benchBoot } = await import('./benchBoot.mjs')
  if (!(await benchBoot())) process.exitCode = 1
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
  page.on('pageerror', error => console.error(error))
  page.on('console', message => message.type() === 'error' && console.error(message.text()))
  await page.goto(`${server.resolvedUrls.local[0]}tests/bench/parts/page.html`)
  const result = await page.evaluate(async file => {
    const { measure } = await import('/tests/bench/parts/Bench.ts')
    const { default: bench } = await import(file)
    return measure(bench)
  }, file)
  await page.close()
  return result
}
