// Runs a tool from node_modules, installing the packages first where they are missing or out of date:
//   node scripts/run.mjs vitest run --project unit
import { spawn } from 'node:child_process'
import { ensureInstalled, root } from './setup.mjs'

await ensureInstalled()
const [name, ...args] = process.argv.slice(2)
const tool = spawn(`${root}node_modules/.bin/${name}`, args, { cwd: root, stdio: 'inherit' })
tool.on('exit', status => process.exit(status ?? 1))
// The terminal itself tells the tool of Ctrl+C, which may take a moment to clear up.
process.on('SIGINT', () => {})
process.on('SIGTERM', () => tool.kill())
