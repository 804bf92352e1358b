/*
 * Starts a virtual X screen and then a browser on it, with a new temporary directory as the
 * browser's home. The browser needs the screen's number, so the screen has to be up first. Both
 * processes go into one list, which the returned function uses to stop them before it deletes the
 * directory.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findBrowser } from '../../scripts/browsers.mjs'

/** Opens an address in a browser that has never been used, without any control over it. Returns what ends it. */
export async function openAlone(name: 'firefox' | 'webkit', address: string): Promise<() => Promise<void>> {
  const program = findBrowser(name)
  if (!program) throw new Error(`There is no ${name}: see scripts/browsers.mjs for its packages`)
  const home = mkdtempSync(join(tmpdir(), `${name}-`))
  const started: ChildProcess[] = []
  const start = (command: string, args: string[], env = {}) => {
    const child = spawn(command, args, {
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'ignore'],
    })
    // Newest first, so that the browser ends before the screen it draws on.
    started.unshift(child)
    return child
  }
  const screen = start('Xvfb', ['-displayfd', '1', '-screen', '0', '800x900x24', '-nolisten', 'tcp'])
  // Xvfb picks a free display and writes its number to stdout once it is ready, so "99\n" becomes
  // DISPLAY ":99" below.
  const [display] = await once(screen.stdout!, 'data')
  const own = { HOME: home, XDG_CACHE_HOME: home, XDG_DATA_HOME: home, GDK_BACKEND: 'x11' }
  const args = name === 'firefox' ? ['--no-remote', '--profile', home, address] : [address]
  start(program, args, { ...own, DISPLAY: `:${String(display).trim()}` })
  return async () => {
    for (const child of started) {
      child.kill()
      // A child that has already exited emits no second "exit", and waiting for one would hang.
      if (child.exitCode === null && child.signalCode === null) await once(child, 'exit')
    }
    rmSync(home, { recursive: true, force: true, maxRetries: 5 })
  }
}
