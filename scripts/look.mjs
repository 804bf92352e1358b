// Plays the game in a real browser, step by step, and takes screenshots:
//   npm run look -- 'open rich tablet ru' 'tap Build' 'shot build'
// The browser stays open for the next call until the step `end`, or a few minutes without one.
import { spawn } from 'node:child_process'
import { mkdirSync, openSync } from 'node:fs'
import { connect } from 'node:net'
import { setTimeout as sleep } from 'node:timers/promises'
import { requireChromium } from './browsers.mjs'
import { ensureInstalled, root } from './setup.mjs'

const USAGE = `Steps, one an argument. A TARGET is a node's name, path or text, "x,y" on the page, or "cell:12024".
  open [new|finished|rich|/ADDRESS] [phone|tablet|desktop] [en|ru|zh|zh-TW|ja]   a fresh page and player
  open day10|day30|day60|day85 …   the same, as one who has played for so many days
  second …   the same, beside the first page       page 1|2   whose turn it is       restart   a fresh server, before an open
  size phone|tablet|desktop     reload     back     wait SECONDS     until TARGET
  line SECONDS|off|on   the game's line: seconds until an answer, lost, as usual
  tap TARGET     twice TARGET > MILLISECONDS   a double tap     hold TARGET
  drag TARGET > TARGET     type TARGET > TEXT     wheel TARGET > PIXELS
  shot NAME     texts     buttons     eval SCRIPT (with DATA, NET, UI, service, engine)     end`

const steps = process.argv.slice(2)
if (steps.length === 0) {
  console.log(USAGE)
  process.exit(0)
}

await ensureInstalled()
const folder = `${root}.cache/look`
mkdirSync(folder, { recursive: true })
/**
 * A session that still runs is asked first, so its pages and player carry over from the last call.
 */
const line = (await reach()) ?? (await begin())
// The session reads a single line from each call. JSON escapes line breaks within a step, so even
// a long `eval` script stays on it.
line.write(`${JSON.stringify(steps)}\n`)
line.pipe(process.stdout)

function reach() {
  return new Promise(resolve => {
    // No socket file, or one whose session is gone: both end in an error, and null then means that
    // a session must be started.
    const socket = connect(`${folder}/socket`, () => resolve(socket)).on('error', () => resolve(null))
  })
}

async function begin() {
  // Set before the spawn, whose options name no `env`: the session inherits it.
  process.env.CHROMIUM = requireChromium()
  const log = openSync(`${folder}/session.log`, 'w')
  // Detached, with its output in a file and `unref` below, the session outlives this command.
  const options = { cwd: root, detached: true, stdio: ['ignore', log, log] }
  spawn(process.execPath, ['scripts/look/session.mjs', folder], options).unref()
  // With 200 ms before each try this waits at least a minute. The session listens only once its
  // browser is launched, so a connection means that it can take steps.
  for (let tries = 0; tries < 300; tries++) {
    await sleep(200)
    const socket = await reach()
    if (socket) return socket
  }
  throw new Error(`The browser didn't start: see ${folder}/session.log`)
}
