import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { compileFunction } from 'node:vm'
import { bundle } from './bundle'
import type * as program from './program/index'

type Program = typeof program
export type Client = Awaited<ReturnType<Program['client']>>
export type Server = Awaited<ReturnType<Program['server']>>

// At once and not in the first test, whose time is limited.
const filename = await bundle()
const run = compileFunction(
  readFileSync(filename, 'utf8'),
  ['globalThis', 'exports', 'require', '__filename'],
  { filename },
)

/**
 * A client or server of its own: all modules run anew, and what they write into `globalThis` stays with them. They
 * come as one file, since to load them by the hundred would take seconds.
 */
export function newProgram(): Program {
  const exports = {}
  run(Object.create(globalThis), exports, createRequire(import.meta.url), filename)
  return exports as Program
}
