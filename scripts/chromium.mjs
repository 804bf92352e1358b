import { spawnSync } from 'node:child_process'

/** The browser for tests: `CHROMIUM`, or one on the PATH; installed where the user may install packages. */
export function findChromium() {
  const found = process.env.CHROMIUM || onPath()
  if (found) return found
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …')
    spawnSync('sh', ['-c', 'apt-get update -qq && apt-get install -y -qq chromium'], { stdio: 'ignore' })
  }
  return onPath()
}

function onPath(...names) {
  for (const name of names.length > 0 ? names : ['chromium', 'chromium-browser', 'google-chrome']) {
    const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
  return undefined
}
