/*
 * Runs the real installer in a throwaway folder against a fake npm, so interrupted, overlapping
 * and repeated starts can be played through quickly. A start is a separate Node process, and the
 * fake npm adds its process id to `runs`, then hangs until the test writes `open`. That file
 * therefore decides how long an install lasts. Tests judge by exit code, output and the number of
 * runs.
 */
import { spawn } from 'node:child_process'
import {
  chmodSync,
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

/** Installs one package as soon as the file `open` is there, and notes each run. */
const NPM = `#!/bin/sh
echo $$ >> runs
until [ -e open ]; do sleep 0.05; done
mkdir -p node_modules/ball
echo {} > node_modules/ball/package.json
cp package-lock.json node_modules/.package-lock.json
`
/**
 * Must name the same package that the script above creates, since the script copies this lock file
 * as npm's own record.
 */
const PACKAGES = { packages: { 'node_modules/ball': { version: '1.0.0' } } }

let folder: string

beforeEach(() => {
  folder = mkdtempSync(`${tmpdir()}/setup-`)
  mkdirSync(`${folder}/scripts`)
  cpSync(new URL('setup.mjs', import.meta.url), `${folder}/scripts/setup.mjs`)
  write('scripts/start.mjs', "import { ensureInstalled } from './setup.mjs'\nawait ensureInstalled()")
  write('package-lock.json', JSON.stringify(PACKAGES))
  write('package.json', JSON.stringify({ engines: { node: '>=20.19' } }))
  write('npm', NPM)
  chmodSync(`${folder}/npm`, 0o755)
})

afterEach(() => rmSync(folder, { recursive: true }))

const write = (file: string, content = '') => writeFileSync(`${folder}/${file}`, content)

/** The process ids of all `npm ci` so far. */
const runs = () =>
  existsSync(`${folder}/runs`) ? readFileSync(`${folder}/runs`, 'utf8').trim().split('\n').map(Number) : []

function start() {
  // The folder comes first, so `npm` means the fake one; the rest of PATH still supplies `sleep`,
  // `mkdir` and `cp`.
  const env = { ...process.env, PATH: `${folder}:${process.env.PATH}` }
  const command = spawn(process.execPath, [`${folder}/scripts/start.mjs`], { env })
  let output = ''
  for (const stream of [command.stdout, command.stderr]) stream.on('data', data => (output += data))
  // Resolves with the exit code, or with null if a signal ended the process.
  const ended = new Promise(resolve => command.on('exit', resolve))
  return { command, ended, output: () => output }
}

/** Waits until the first `npm ci` runs, and its start has noted it for others. */
const firstRun = () =>
  vi.waitFor(() => expect(existsSync(`${folder}/.cache/installing/${runs()[0]}`)).toBe(true), 120_000)

test('an old Node is told which one the game needs, before anything is installed', async () => {
  write('package.json', JSON.stringify({ engines: { node: '>=99.1' } }))
  const { ended, output } = start()
  expect([await ended, output(), runs()]).toEqual([1, expect.stringContaining('needs Node 99.1'), []])
})

test('a start that is interrupted takes npm with it, and the next one installs', async () => {
  const { command, ended } = start()
  await firstRun()
  command.kill('SIGINT')
  expect(await ended).toBe(130)
  // Signal 0 is not delivered; it only asks whether the process exists, and ESRCH says that it is
  // gone.
  expect(() => process.kill(runs()[0]!, 0)).toThrow('ESRCH')
  write('open')
  expect(await start().ended).toBe(0)
  expect(runs()).toHaveLength(2)
})

// SIGCONT does nothing to a running process, so the first start lives on. SIGKILL can't be caught,
// so that start has no chance to stop its npm.
test.each([
  ['runs', 'SIGCONT'],
  ['was killed outright while npm goes on', 'SIGKILL'],
] as const)('a start waits for one that %s', async (_, signal) => {
  const first = start()
  await firstRun()
  first.command.kill(signal)
  const second = start()
  // Only once the second start waits may npm finish; otherwise it could arrive after the install
  // and prove nothing.
  await vi.waitFor(() => expect(second.output()).toContain('waiting'), 120_000)
  write('open')
  expect(await second.ended).toBe(0)
  expect(runs()).toHaveLength(1)
})

test('a package that is gone is installed again, whatever npm has noted', async () => {
  write('open')
  await start().ended
  // npm's copied lock file stays and still lists the package, so only a look at the folder itself
  // can show the loss.
  rmSync(`${folder}/node_modules/ball`, { recursive: true })
  await start().ended
  expect(runs()).toHaveLength(2)
  await start().ended
  expect(runs()).toHaveLength(2)
})
