// Checks everything, cheap checks first: `npm test`; only the cheap ones: `npm run check`; with the production build:
// `npm test -- --phone`.
import { spawn } from 'node:child_process'
import { getPriority, setPriority } from 'node:os'
import { requireChromium } from './browsers.mjs'
import { ensureInstalled, root } from './setup.mjs'

/** A file with failed tests and then each of them, as they are reported while others still run. */
const FAILED_TEST = /^ +(❯ .+ \(\d+ tests?\b.*\)|× .+ \d+ms)/gm

await ensureInstalled()
process.env.NO_COLOR = '1'
// Some tools colour their output as soon as it exists, whatever it says.
delete process.env.FORCE_COLOR

await together([
  [['types', 'npx --no-install tsc -b .', 'Mend the types.']],
  [['lint', 'npx --no-install biome ci --colors=off .', '`npm run format` mends most of it.']],
  [['layers', 'node scripts/layers.mjs', 'See above.']],
])
if (process.argv.includes('--cheap')) process.exit()

/** By how many steps of the system's priority the unit tests stand back: pages suffer more from a busy machine. */
const PATIENCE = 8
const units = [
  'unit tests',
  'npx --no-install vitest run --project unit',
  '`npm run unit NAME` runs one file.',
  PATIENCE,
]
process.env.CHROMIUM = requireChromium()
const pages = [
  'browser tests',
  'npx --no-install vitest run --project browser',
  'Differences: tests/browser/differences/. To accept them: UPDATE=1 npm run browser NAME',
]
const lines = [[units], [pages]]
if (process.argv.includes('--phone'))
  lines.push([
    ['build', 'node scripts/build.mjs', 'See above.'],
    ['phone tests', 'npx --no-install vitest run --project phone', 'docs/tests.md, "The build on a phone"'],
  ])
// None of the lines keeps all processors busy, so they run side by side. The pages wait more, so they go first.
await together(lines)
console.log('All checks passed.')

/** Runs several lines of checks side by side. */
async function together(lines) {
  const results = await Promise.all(lines.map(inTurn))
  const failed = results.filter(result => result && result.code !== 0)
  // Each has been told at once. Here at the end, its name is in sight.
  for (const { name, hint } of failed) console.error(`✗ ${name}: ${hint}`)
  if (failed.length > 0) process.exit(1)
}

/** Returns the last result: a line ends with the first check that fails. */
async function inTurn(checks) {
  let result
  for (const check of checks) {
    result = await run(check)
    if (result.code !== 0) break
  }
  return result
}

function run([name, command, hint, patience = 0]) {
  const start = Date.now()
  return new Promise(resolve => {
    const child = spawn(command, { cwd: root, shell: true })
    if (patience > 0) setPriority(child.pid, Math.min(getPriority() + patience, 19))
    let output = ''
    const hear = data => {
      // Unit tests run for minutes after one has failed.
      const told = output.lastIndexOf('\n') + 1
      output += data
      for (const line of output.slice(told, output.lastIndexOf('\n') + 1).match(FAILED_TEST) ?? [])
        console.error(`${name}: ${line.trim()}`)
    }
    child.stdout.on('data', hear)
    child.stderr.on('data', hear)
    child.on('close', code => {
      const time = `${((Date.now() - start) / 1000).toFixed(1)} s`
      if (code === 0) console.log(`✓ ${name} (${time})${counts(output)}`)
      else console.error(`\n✗ ${name} (${time})\n${output}`)
      resolve({ name, code, hint })
    })
  })
}

function counts(output) {
  const line = output.match(/Tests\s+(.+?)\s*$/m)
  return line ? `: ${line[1]}` : ''
}
