import { createRequire } from 'node:module'
import type { HostedFile } from '#/content/host'
import { bundle } from './bundle'
import type * as program from './program/index'

type Program = typeof program
export type Client = Awaited<ReturnType<Program['client']>>
export type Server = Awaited<ReturnType<Program['server']>>

const { compile, hosted } = createRequire(import.meta.url)('./compile.cjs')
export const hostedFiles: Map<string, HostedFile> = hosted
// At once and not in the first test, whose time is limited.
const load: () => (globals: object, exports: object) => void = compile(await bundle())

/**
 * A client or server of its own: all modules run anew, and what they write into `globalThis` stays with them. They
 * come as one file, since to load them by the hundred would take seconds.
 */
export function newProgram(): Program {
  const exports = {}
  load()(Object.create(globalThis), exports)
  return exports as Program
}
