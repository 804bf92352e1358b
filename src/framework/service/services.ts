import { outside, setTimer } from '@/engine'
import { X } from '../errors'

/**
 * The services that answer at once, by name. The provider declares them; a feature does so in its `contract.ts`:
 *
 *     declare module '@/framework/service' {
 *       interface Services { activity: ActivityController }
 *     }
 *
 * Its `feature.ts` calls `provide`, and anybody, also below it, asks for `service('activity')`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Services {}

/** The services whose code loads on first use: declared likewise, given by `provideLazily`, used by `withService`. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface LazyServices {}

type Name = keyof Services
type LazyName = keyof LazyServices
type AllServices = Services & LazyServices
type Maker = () => unknown

interface Caller {
  use(one: any): void
  failed?(): void
}

const makers = new Map<string, Maker>()
/** The code loaders of lazy services that have not loaded yet. */
const loaders = new Map<string, () => Promise<Maker>>()
/** Callers waiting for a service's code to load, in call order. */
const waiting = new Map<string, Caller[]>()
const made = new Map<string, unknown>()
/** The services that are the same for every player. */
const impersonal = new Set<string>()

export interface Lifetime {
  /** It knows nothing of the player, so it stays when another character takes over. */
  isImpersonal?: boolean
}

export function provide<N extends Name>(name: N, make: () => Services[N], lifetime: Lifetime = {}): void {
  refuseSecond(name)
  makers.set(name, make)
  if (lifetime.isImpersonal) impersonal.add(name)
}

/**
 * Offers a service without loading it:
 *
 *     provideLazily('shop', () => import('./GoldShop'), ({ GoldShop }) => new GoldShop())
 */
export function provideLazily<N extends LazyName, Code>(
  name: N,
  load: () => Promise<Code>,
  make: (code: Code) => LazyServices[N],
): void {
  refuseSecond(name)
  loaders.set(name, () => load().then(code => () => make(code)))
}

function refuseSecond(name: string) {
  if (!makers.has(name) && !loaders.has(name)) return
  throw new Error(
    `The service "${name}" is provided twice. Add to the first provider, or choose another name; a test uses replaceService.`,
  )
}

/** The names of all services that have a provider, lazy ones included. */
export const providedServices = (): string[] => [...makers.keys(), ...loaders.keys()]

/** Made on first use, kept until the next reset. */
export const service = <N extends Name>(name: N) => instanceOf(name) as Services[N]

function instanceOf(name: string): unknown {
  const known = made.get(name)
  if (known) return known
  const make = makers.get(name)
  if (!make) throw new Error(`No service "${name}": does its feature's feature.ts provide it?`)
  const one = make()
  made.set(name, one)
  return one
}

const isAtHand = (name: string) => made.has(name) || makers.has(name)

/** The service, or nothing where no feature provides it. */
export const findService = <N extends Name>(name: N): Services[N] | undefined =>
  isAtHand(name) ? service(name) : undefined

/**
 * Hands a lazy service to `use`: at once if its code is there, else when it has loaded, so a view checks that it is
 * still valid. `failed` runs instead if nobody provides it or the code can't be loaded; the next call tries again.
 * A reset drops the calls that wait.
 */
export function withService<N extends LazyName>(
  name: N,
  use: (one: LazyServices[N]) => void,
  failed?: () => void,
): void {
  const queue = waiting.get(name)
  if (queue) queue.push({ use, failed })
  else if (isAtHand(name)) use(instanceOf(name) as LazyServices[N])
  else if (loaders.has(name)) void outside(loadAndServe(name, [{ use, failed }]))
  else failed?.()
}

async function loadAndServe(name: string, queue: Caller[]) {
  waiting.set(name, queue)
  try {
    makers.set(name, await loaders.get(name)!())
    loaders.delete(name)
  } catch (error) {
    X.error(`The service "${name}" could not be loaded`, error)
  }
  if (waiting.get(name) !== queue) return
  waiting.delete(name)
  for (const { use, failed } of queue) {
    try {
      if (isAtHand(name)) use(instanceOf(name))
      else failed?.()
    } catch (error) {
      // Thrown by a timer, so that it is reported like any other, and the other callers still run.
      setTimer(() => {
        throw error
      })
    }
  }
}

/** The service, if anybody has used it since the last reset. It makes and loads nothing. */
export const serviceInUse = <N extends keyof AllServices>(name: N) =>
  made.get(name) as AllServices[N] | undefined

/**
 * Makes an object that exists a service until `withdrawInstance` or the next reset: a screen, or another part of a scene.
 * The latest one counts.
 */
export function provideInstance<N extends Name>(name: N, one: Services[N]): void {
  made.set(name, one)
}

/** The object ends. A newer one that has taken its place stays. */
export function withdrawInstance<N extends Name>(name: N, one: Services[N]): void {
  if (made.get(name) === one) made.delete(name)
}

/** Replaces a service with a test double until the next reset. */
export function replaceService<N extends keyof AllServices>(name: N, double: Partial<AllServices[N]>): void {
  made.set(name, double)
}

/** Another character takes over: forgets all services but the impersonal ones, which nobody should have to fetch anew. */
export const forgetPlayer = (): void => forget([...made.keys()].filter(name => !impersonal.has(name)))

/** Forgets all services, so that a test begins anew. */
export const purgeServices = (): void => forget([...made.keys()])

/** A service that has a `purge` method is told. Loaded code stays. */
function forget(names: readonly string[]) {
  const old = names.map(name => made.get(name))
  for (const name of names) made.delete(name)
  waiting.clear()
  for (const one of old) (one as { purge?: () => void } | undefined)?.purge?.()
}
