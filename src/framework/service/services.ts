/**
 * The services of all layers by name. A feature adds its own by declaration, beside its `provide`:
 *
 *     declare module '@/framework/service' {
 *       interface Services { activity: ActivityController }
 *     }
 *     provide('activity', () => new ActivityController())
 *
 * and anybody, also below it, asks for `service('activity')`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Services {}

type Name = keyof Services

const makers = new Map<string, () => unknown>()
const made = new Map<string, unknown>()

export function provide<N extends Name>(name: N, make: () => Services[N]): void {
  makers.set(name, make)
}

/** Made on first use, kept until the next purge. */
export function service<N extends Name>(name: N): Services[N] {
  const known = made.get(name)
  if (known) return known as Services[N]
  const make = makers.get(name)
  if (!make) throw new Error(`No service "${name}": does its feature's feature.ts provide it?`)
  const one = make() as Services[N]
  made.set(name, one)
  return one
}

/** The service, or nothing where no feature provides it. */
export const findService = <N extends Name>(name: N): Services[N] | undefined =>
  made.has(name) || makers.has(name) ? service(name) : undefined

/** The service, if anybody has used it since the last purge. */
export const serviceInUse = <N extends Name>(name: N) => made.get(name) as Services[N] | undefined

/** Puts another in its place until the next purge: a test's double, with what the test needs. */
export function replaceService<N extends Name>(name: N, double: Partial<Services[N]>): void {
  made.set(name, double)
}

/** Forgets one that ends before the next purge, such as a screen that is also a service. */
export const withdrawService = (name: Name): void => void made.delete(name)

/** Forgets all services; one that has a `purge` method is told. */
export function purgeServices(): void {
  const old = [...made.values()]
  made.clear()
  for (const one of old) (one as { purge?: () => void } | undefined)?.purge?.()
}
