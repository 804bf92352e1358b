import { host } from '@/engine'
import * as Str from '../tool/Str'
import { FWSEnv } from './FWSEnv'
import { withoutSecrets } from './withoutSecrets'

type Level = 'log' | 'info' | 'warn' | 'error' | 'trace' | 'group' | 'groupCollapsed' | 'groupEnd' | 'table'

const starts = new Map<string, number>()
const TICK = 'TICK_EnterGame'

/** The client's logger. */
export const X = {
  log: line('log'),
  info: line('info'),
  warn: line('warn'),
  error: line('error'),

  trace: extra('trace'),
  group: extra('group'),
  groupCollapsed: extra('groupCollapsed'),
  groupEnd: extra('groupEnd'),
  table: extra('table'),
  color: (color: string, ...values: unknown[]) => extra('log')(`%c${X.getString(values)}`, `color:${color}`),

  /** Logs the filled template and returns it: `X.format('({0}, {1})', x, y)`. */
  format(template: string, ...values: unknown[]): string {
    if (!FWSEnv.DEBUG) return ''
    const text = Str.format(template, ...values)
    X.log(text)
    return text
  },

  /** The same with whole numbers. */
  formatInt: (template: string, ...values: number[]) => X.format(template, ...values.map(Math.floor)),

  getString: (values: readonly unknown[]) => values.map(textOf).join(' '),

  /** Starts a stopwatch; the values name it. */
  time(...values: unknown[]): void {
    starts.set(X.getString(values), host().now())
  },

  /** The milliseconds since `time` with the same values, or -1. */
  timeEnd(...values: unknown[]): number {
    const key = X.getString(values)
    const start = starts.get(key)
    if (start === undefined) return -1
    starts.delete(key)
    const elapsed = host().now() - start
    write('log', ['<TIMER>', key, ', 耗时', elapsed, 'ms'])
    return elapsed
  },

  /** Marks a milestone of the way into the game: writes the time since the one before. */
  timeTick(...values: unknown[]): void {
    const last = starts.get(TICK)
    const now = host().now()
    starts.set(TICK, now)
    if (last !== undefined) write('log', ['<TICK_TIMER>', X.getString(values), ', 耗时', now - last, 'ms'])
  },
}

function line(level: Level) {
  return (...values: unknown[]): void => {
    if (FWSEnv.DEBUG) write(level, values)
  }
}

function extra(level: Level) {
  return (...values: unknown[]): void => {
    if (FWSEnv.DEBUG_ADVANCED) write(level, values)
  }
}

function write(level: Level, values: unknown[]): void {
  try {
    const line = FWSEnv.DEBUG_ADVANCED ? values : [withoutSecrets(X.getString(values))]
    console[level]?.(...line)
  } catch {
    // Ignored: a failing console must not crash the game.
  }
}

function textOf(value: unknown): string {
  if (value === null || value === undefined) return 'NULL'
  return value instanceof Error ? (value.stack ?? String(value)) : String(value)
}

// For the developer's console.
Object.assign(globalThis, { X })
