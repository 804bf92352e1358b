import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Installs the packages unless those of the lock file are there already, whoever installed them. */
export function ensureInstalled() {
  if (isInstalled()) return
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['ci', '--no-fund', '--no-audit'], { cwd: root, stdio: 'inherit' })
  if (status !== 0) {
    console.error('npm ci failed: see above. Is the npm registry within reach?')
    process.exit(1)
  }
}

function isInstalled() {
  // npm writes this file at the end of each install.
  const record = `${root}node_modules/.package-lock.json`
  if (!existsSync(record)) return false
  const [wanted, present] = [`${root}package-lock.json`, record].map(
    file => JSON.parse(readFileSync(file, 'utf8')).packages,
  )
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  )
}
