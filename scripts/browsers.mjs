import { spawnSync } from 'node:child_process'

/** On a Mac. The stars stand for blanks, at which the shell would split the path. */
const MAC_CHROME = '/Applications/Google*Chrome.app/Contents/MacOS/Google*Chrome'
/** Programs that a browser needs: one of each list, by name or by place. Debian's packages hold them. */
const BROWSERS = {
  chromium: {
    programs: [['chromium', 'chromium-browser', 'google-chrome', MAC_CHROME]],
    packages: 'chromium',
  },
  // These two have no WebGL without a display, which Xvfb plays.
  firefox: { programs: [['firefox-esr', 'firefox'], ['Xvfb']], packages: 'firefox-esr xvfb' },
  webkit: {
    programs: [['/usr/lib/*/webkit2gtk-4.1/MiniBrowser'], ['Xvfb']],
    packages: 'webkit2gtk-driver xvfb',
  },
}

/** The browser for tests: `CHROMIUM`, or one on the PATH; installed where the user may install packages. */
export function findChromium() {
  const found = process.env.CHROMIUM || findBrowser('chromium')
  if (!found)
    throw new Error('This needs Chromium: install the package "chromium", or set CHROMIUM to its path.')
  return found
}

/** The same for a command that can do nothing without it: then it ends, and says so. */
export function requireChromium() {
  try {
    return findChromium()
  } catch ({ message }) {
    console.error(message)
    process.exit(1)
  }
}

/** The program of a browser, as `findChromium` finds it. */
export function findBrowser(name) {
  const { programs, packages } = BROWSERS[name]
  const find = () => {
    const found = programs.map(names => onPath(...names))
    return found.includes(undefined) ? undefined : found[0]
  }
  const found = find()
  if (found || process.getuid?.() !== 0 || !onPath('apt-get')) return found
  console.log(`Installing ${packages} …`)
  spawnSync('sh', ['-c', `apt-get update -qq && apt-get install -y -qq ${packages}`], { stdio: 'ignore' })
  return find()
}

function onPath(...names) {
  for (const name of names) {
    const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
  return undefined
}
