// Runs a tool from node_modules, installing the packages first where they are missing or out of date:
//   node scripts/run.mjs vitest run --project unit
import { spawnSync } from 'node:child_process'
import { ensureInstalled, root } from './setup.mjs'

ensureInstalled()
const [tool, ...args] = process.argv.slice(2)
const { status } = spawnSync('npx', ['--no-install', tool, ...args], { cwd: root, stdio: 'inherit' })
process.exit(status ?? 1)
