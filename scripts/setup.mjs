import { spawnSync } from 'node:child_process'
import { copyFileSync, existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Installs the packages unless the last install was made from this very lock file. */
export function ensureInstalled() {
  const lock = `${root}package-lock.json`
  const stamp = `${root}node_modules/.installed-lock`
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === readFileSync(lock, 'utf8')) return
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['ci', '--no-fund', '--no-audit'], { cwd: root, stdio: 'inherit' })
  if (status !== 0) {
    console.error('npm ci failed: see above. Is the npm registry within reach?')
    process.exit(1)
  }
  copyFileSync(lock, stamp)
}
