import type { ComponentBase } from '@/framework/component'
import { EVENT, type EventName, type ValuesOf } from './EventCenter'

/** Method names by the event that they handle. A class includes those of its base class. */
export type Hears = { readonly [E in EventName]?: string }

/** The methods of `T` that take the event's first value, the only one that they are given. */
type MethodFor<T, E> = {
  [M in keyof T]: T[M] extends (value: FirstOf<ValuesOf<E>>) => unknown ? M : never
}[keyof T] &
  string
type FirstOf<Values> = Values extends [] ? undefined : Values[0 & keyof Values]

/** Lists what a class hears, checked against its methods: `hearing<Shop>({ Item_Update: 'refresh' })`. */
export function hearing<T>(own: { readonly [E in EventName]?: MethodFor<T, E> }, base?: Hears): Hears {
  return { ...base, ...own }
}

type Listener = ComponentBase & Record<string, any>

interface Crowd {
  /** The listeners, each with the name of its handler method. */
  readonly members: Map<Listener, string>
  readonly tell: (...values: unknown[]) => void
}

/** Hundreds of items hear the same events: they share one entry on the event bus for each. */
const crowds = new Map<EventName, Crowd>()

export function hear(one: ComponentBase, hears: Hears): void {
  for (const [event, method] of Object.entries(hears) as [EventName, string][])
    (crowds.get(event) ?? gather(event)).members.set(one as Listener, method)
}

export function hearNoMore(one: ComponentBase, hears: Hears): void {
  for (const event of Object.keys(hears) as EventName[]) {
    const crowd = crowds.get(event)
    if (!crowd?.members.delete(one as Listener) || crowd.members.size > 0) continue
    crowds.delete(event)
    EVENT.off(event, crowd.tell)
  }
}

function gather(event: EventName): Crowd {
  const members = new Map<Listener, string>()
  const tell = (...[value]: unknown[]) => {
    for (const [one, method] of [...members]) if (one.isLive()) one.functionCall(method, one[method], value)
  }
  const crowd = { members, tell }
  crowds.set(event, crowd)
  EVENT.on(event, tell)
  return crowd
}
