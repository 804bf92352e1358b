import { spawn, spawnSync } from 'node:child_process'
import {
  accessSync,
  constants,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { setTimeout as pause } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Holds a file for each process that installs packages, named by its id. */
const INSTALLING = `${root}.cache/installing/`

/** What ends a command from outside. */
const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP']

/** Older versions of Node fail later, with an error that doesn't say why. */
function checkNode() {
  const { engines } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'))
  const needed = engines.node.match(/\d+/g).map(Number)
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < needed[0] || (major === needed[0] && minor < needed[1]))
    fail(`The game needs Node ${needed.join('.')} or newer; this is ${process.version}: https://nodejs.org`)
}

/** Installs the packages unless those of the lock file are there already, whoever installed them. */
export async function ensureInstalled() {
  checkNode()
  const unreadable = root.match(/[#?]/)
  if (unreadable) fail(`Rename the folder ${root}: the build tools can't read a path with "${unreadable}".`)
  if (isInstalled()) return checkCaches()
  if (!isWritable(root)) fail(`The packages can't be installed: you may not write to ${root}`)
  await waitForOthers()
  if (!isInstalled()) await install()
  hide(process.pid)
}

/** The build tools write beside the packages and in all of `.cache`, where another user may have been before. */
function checkCaches() {
  const foreign = ['node_modules', '.cache'].map(name => root + name).filter(folder => !isOpen(folder))
  if (foreign.length === 0) return
  const command = `sudo chown -R ${process.getuid()} "${foreign.join('" "')}"`
  fail(`Another user has made files here, and you may not write to them. To take over: ${command}`)
}

/** Whether the user may write to the folder and to all folders in it. */
function isOpen(folder) {
  if (!isWritable(folder)) return false
  const inside = readdirSync(folder, { withFileTypes: true }).filter(entry => entry.isDirectory())
  return inside.every(({ name }) => isOpen(`${folder}/${name}`))
}

function isInstalled() {
  // npm writes this file at the end of each install.
  const record = `${root}node_modules/.package-lock.json`
  if (!existsSync(record)) return false
  const [wanted, present] = [`${root}package-lock.json`, record].map(
    file => JSON.parse(readFileSync(file, 'utf8')).packages,
  )
  return (
    Object.entries(wanted).every(
      ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
    ) && Object.keys(present).every(path => existsSync(`${root}${path}/package.json`))
  )
}

/** Returns once this process is the only one that installs packages here. */
async function waitForOthers() {
  let isTold = false
  while (true) {
    // Each process first shows itself and then looks for others, so no two can both find themselves alone.
    show(process.pid)
    const other = readdirSync(INSTALLING).find(id => Number(id) !== process.pid && isRunning(Number(id)))
    if (!other) return
    hide(process.pid)
    if (!isTold) console.log(`Process ${other} is installing the packages: waiting for it …`)
    isTold = true
    await pause(500 + 500 * Math.random())
  }
}

function show(id) {
  mkdirSync(INSTALLING, { recursive: true })
  writeFileSync(`${INSTALLING}${id}`, '')
}

function hide(id) {
  rmSync(`${INSTALLING}${id}`, { force: true })
}

function isRunning(id) {
  try {
    return process.kill(id, 0)
  } catch (error) {
    return error.code === 'EPERM'
  }
}

/** `npm ci` ends with this process: it would otherwise clear away what the next start installs. */
async function install() {
  console.log('Installing packages …')
  let isStopped = false
  const stop = () => {
    // Asked politely, npm would first load the remaining packages. What it leaves now, the next `npm ci` clears away.
    if (!isStopped) process.kill(-npm.pid, 'SIGKILL')
    isStopped = true
  }
  // Before npm begins: a signal that comes in between would leave it running.
  for (const signal of SIGNALS) process.on(signal, stop)
  const npm = spawn('npm', ['ci', '--no-fund', '--no-audit'], { cwd: root, stdio: 'inherit', detached: true })
  // When this process is killed outright, npm goes on, and the next start waits for it.
  show(npm.pid)
  const status = await new Promise(resolve => npm.on('exit', resolve))
  for (const signal of SIGNALS) process.off(signal, stop)
  hide(npm.pid)
  if (status === 0) return
  hide(process.pid)
  if (isStopped) process.exit(130)
  fail(`npm ci failed: see above. ${likelyCause()}`)
}

function likelyCause() {
  const cache = spawnSync('npm', ['config', 'get', 'cache'], { encoding: 'utf8' }).stdout.trim()
  return isWritable(cache)
    ? 'Is the npm registry within reach?'
    : `npm may not write to its cache, ${cache}; it takes another folder: npm_config_cache=/tmp/npm npm start`
}

function isWritable(folder) {
  try {
    mkdirSync(folder, { recursive: true })
    accessSync(folder, constants.W_OK)
    return true
  } catch {
    return false
  }
}

function fail(message) {
  console.error(message)
  process.exit(1)
}
