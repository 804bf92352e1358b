import { z } from 'zod'
import type { Dice } from '#/server/core/Dice'

/** The part of JSON Schema that the protocol's parameters use. */
export interface Shape {
  type?: string
  anyOf?: Shape[]
  oneOf?: Shape[]
  enum?: unknown[]
  const?: unknown
  properties?: Record<string, Shape>
  additionalProperties?: Shape
  required?: string[]
  items?: Shape
  minimum?: number
  maximum?: number
  maxLength?: number
}

export const shapeOf = (schema: z.ZodType) =>
  z.toJSONSchema(schema, { io: 'input', unrepresentable: 'any' }) as Shape

const NUMBERS = [0, 0, 1, 1, 1, 2, 3, 5, 10, -1, -1e9, 1e9, 2 ** 31, Number.MAX_SAFE_INTEGER]
const TEXTS = [
  '',
  ' ',
  '1',
  '1,1',
  '-1',
  'Ann',
  '__proto__',
  'constructor',
  '{0}|{1}',
  '<b>"&',
  '{}',
  '[]',
  'null',
]

/** Makes up parameters that pass a request's schema: extreme values, and the ids of things that it has seen. */
export class Forger {
  /** Values by the lower-case name of the field that held them. */
  private readonly seen = new Map<string, Set<number | string>>()

  constructor(private readonly dice: Dice) {}

  /** Remembers the plain values of a reply or a table. */
  learn(value: unknown, key = ''): void {
    if (Array.isArray(value)) for (const entry of value) this.learn(entry, key)
    else if (value && typeof value === 'object')
      for (const [name, entry] of Object.entries(value)) {
        this.learn(entry, name)
        // "armys: [{ id }]" feeds a parameter "armyId".
        if (name === 'id') this.learn(entry, `${key.replace(/s$/, '')}id`)
      }
    else if (typeof value === 'number' || (typeof value === 'string' && value.length < 40)) {
      const name = plain(key)
      this.seen.set(name, (this.seen.get(name) ?? new Set()).add(value))
    }
  }

  forge(shape: Shape, key = ''): unknown {
    const { dice } = this
    const choices = shape.anyOf ?? shape.oneOf
    if (choices) return this.forge(choices[0]!.type === 'integer' ? choices[0]! : dice.pick(choices)!, key)
    if ('const' in shape) return shape.const
    if (shape.enum) return dice.pick(shape.enum)
    switch (shape.type) {
      case 'object':
        return this.record(shape, key)
      case 'array': {
        const entries = Array.from({ length: dice.pick([0, 1, 1, 2, 3])! }, () =>
          this.forge(shape.items ?? {}, key),
        )
        return dice.chance(0.2) ? [...entries, ...entries] : entries
      }
      case 'boolean':
        return dice.chance(0.5)
      case 'null':
        return null
      case 'string':
        return String(this.known(key) ?? dice.pick(TEXTS)).slice(0, shape.maxLength)
      default: {
        const { minimum = -Infinity, maximum = Infinity } = shape
        return Math.min(
          maximum,
          Math.max(minimum, Math.trunc(Number(this.known(key))) || dice.pick(NUMBERS)!),
        )
      }
    }
  }

  private record({ properties, required = [], additionalProperties }: Shape, key: string) {
    if (!properties) return { [String(this.known(key) ?? 1)]: this.forge(additionalProperties ?? {}) }
    const fields = Object.entries(properties).filter(
      ([name]) => required.includes(name) || this.dice.chance(0.6),
    )
    return Object.fromEntries(fields.map(([name, shape]) => [name, this.forge(shape, name)]))
  }

  /** Mostly a value that a field of this name has held: only those get past an answer's first check. */
  private known(key: string) {
    if (this.dice.chance(0.3)) return undefined
    const name = plain(key).replace(/(list|s)$/, '')
    const names = [...this.seen.keys()].filter(one => one === name || one === `${name}id`)
    if (/uid$/.test(name)) names.push('uid')
    const values = this.seen.get(this.dice.pick(names) ?? 'id')
    return this.dice.pick([...(values ?? [])])
  }
}

const plain = (key: string) => key.toLowerCase().replaceAll('_', '')
