import type { Request } from '#/protocol/core/request'
import type { RequestName } from '@/net/ids'
import { IMPOSSIBLE, StatusRefusal } from './refusals'

const files = import.meta.glob<{ requests?: Record<string, Request> }>('../../protocol/*.ts', { eager: true })

/** Joins tables whose keys are names of requests. A name may be in only one of them. */
export function byRequest<Value>(tables: Record<string, Value>[], what: string): Map<RequestName, Value> {
  const all = new Map<string, Value>()
  for (const [name, value] of tables.flatMap(table => Object.entries(table))) {
    if (all.has(name)) throw new Error(`${name} has two ${what}: keep one of them`)
    all.set(name, value)
  }
  return all as Map<RequestName, Value>
}

export const requests = byRequest(
  Object.values(files).map(file => file.requests ?? {}),
  'descriptions in protocol/',
)

/** The parameters as the request's schema reads them. Refuses those that don't fit, and names them. */
export function checkParams(name: RequestName, sent: unknown): any {
  const request = requests.get(name)
  if (!request) throw new Error(`${name} is not among the \`requests\` that a file of protocol/ exports`)
  const { data, error } = request.params.safeParse(sent ?? {})
  if (!error) return data
  const keys = new Set(error.issues.map(({ path }) => path[0] ?? 'parameters'))
  throw new StatusRefusal(IMPOSSIBLE, `bad ${[...keys].join(', ')}`)
}
