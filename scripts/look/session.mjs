// The process behind `npm run look`: owns a game server and a browser, and runs the steps that arrive on its socket.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { createInterface } from 'node:readline'
import { chromium } from 'playwright-core'
import { findChromium } from '../browsers.mjs'
import { Tab } from './Tab.mjs'

const IDLE_MS = 6 * 60_000
const folder = process.argv[2]

const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
})
/**
 * The pages and the server add to this at any time; what comes between two calls is printed by the
 * next one.
 */
const problems = []
let server
let address
let tabs = []
let tab
let idle = setTimeout(end, IDLE_MS)

/**
 * `play` looks for a step here first and then among the methods of the current tab.
 */
const sessionSteps = {
  async open(wishes) {
    await Promise.all(tabs.map(one => one.close()))
    tabs = []
    // The neighbours' world is as old as the first player who has played on: another day needs another world.
    if (!server || /\bday\d/.test(wishes)) await startServer()
    await this.second(wishes)
  },
  async second(wishes) {
    tab = await Tab.make(browser, wishes, folder, problems)
    // Listed before the visit, so a page that fails to load is still closed by the next `open`.
    tabs.push(tab)
    await tab.visit(address)
  },
  restart: () => startServer(),
  // Counts from 1. A number without a page leaves no current tab, and the next page step asks for
  // `open`.
  page: number => void (tab = tabs[number - 1]),
  // The pause lets the answer reach the caller before the process exits.
  end: () => void setTimeout(end, 100),
}

// A socket file left by a killed session would make `listen` fail.
rmSync(`${folder}/socket`, { force: true })
createServer(async line => {
  clearTimeout(idle)
  // Without a listener, a caller who breaks off would bring the whole session down.
  line.on('error', () => {})
  const [text] = await once(createInterface(line), 'line')
  await play(JSON.parse(text), words => line.write(`${words}\n`))
  line.end()
  // Another call may have ended meanwhile: its timer would run on.
  clearTimeout(idle)
  idle = setTimeout(end, IDLE_MS)
}).listen(`${folder}/socket`)

async function play(steps, print) {
  await Promise.all(tabs.map(one => one.rest(false)))
  for (const step of steps) {
    const [, verb, words] = /^(\S*)\s*(.*)$/s.exec(step)
    try {
      const doer = verb in sessionSteps ? sessionSteps : tab
      if (!doer?.[verb])
        throw new Error(doer ? 'There is no such step' : 'No page is open: begin with `open`')
      if (doer.isStale && verb !== 'reload') print('The sources have changed: `reload`')
      // 'drag A > B' becomes two arguments; a script stays whole, since it may itself contain ' >
      // '.
      const said = await doer[verb](...(verb === 'eval' ? [words] : words.split(' > ')))
      if (said !== undefined) print(typeof said === 'string' ? said : JSON.stringify(said))
    } catch (error) {
      print(`✗ ${step}: ${error.message}`)
      // Later steps build on this one, so they are dropped.
      break
    }
  }
  // `splice` empties the very array that the tabs write to, and the Set prints a repeated problem
  // once.
  for (const problem of new Set(problems.splice(0))) print(`! ${problem.slice(0, 600)}`)
  await Promise.all(tabs.map(one => one.rest(true)))
}

async function startServer() {
  server?.kill()
  // Port 0 lets the system choose a free port, so the address has to be read from what the server
  // prints.
  server = spawn(process.execPath, ['scripts/start.mjs'], { env: { ...process.env, PORT: '0' } })
  server.stderr.on('data', data => problems.push(`server: ${data}`))
  address = await new Promise((resolve, reject) => {
    // Counts only until the address is known: a settled promise ignores a later exit.
    server.once('exit', () => reject(new Error('The game server has ended')))
    server.stdout.on('data', data => /http:\S+/.test(data) && resolve(/http:\S+/.exec(data)[0]))
  })
}

async function end() {
  server?.kill()
  await browser.close()
  process.exit(0)
}
