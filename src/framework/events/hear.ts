import type { ComponentBase } from '@/framework/component'
import { EVENT } from './EventCenter'

/** Names of methods by the events that they answer. A class passes on those of its base. */
export type Hears = Readonly<Record<string, string>>

type Listener = ComponentBase & Record<string, any>

interface Crowd {
  /** With the names of their methods. */
  readonly members: Map<Listener, string>
  readonly tell: (value: unknown) => void
}

/** Hundreds of items hear the same events: they share one entry on the event bus for each. */
const crowds = new Map<string, Crowd>()

export function hear(one: ComponentBase, hears: Hears): void {
  for (const [event, method] of Object.entries(hears))
    (crowds.get(event) ?? gather(event)).members.set(one as Listener, method)
}

export function hearNoMore(one: ComponentBase, hears: Hears): void {
  for (const event of Object.keys(hears)) {
    const crowd = crowds.get(event)
    if (!crowd?.members.delete(one as Listener) || crowd.members.size > 0) continue
    crowds.delete(event)
    EVENT.off(event, crowd.tell)
  }
}

function gather(event: string): Crowd {
  const members = new Map<Listener, string>()
  const tell = (value: unknown) => {
    for (const [one, method] of [...members]) if (one.isLive()) one.functionCall(method, one[method], value)
  }
  const crowd = { members, tell }
  crowds.set(event, crowd)
  EVENT.on(event, tell)
  return crowd
}
