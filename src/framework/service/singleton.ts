import { type Lifetime, provide, type Services, service } from './services'

/**
 * Provides a service and returns a handle that everybody may import and keep: it always leads to the present
 * instance, also after a game reset or when a test has put a double in its place.
 *
 *     export const TABLE = singleton('table', () => new TableManager())
 *
 * Nothing is made before the handle's first use. What has to outlive even a test's purge hands out one object instead:
 * `const GLOBAL = new GlobalData(); provide('global', () => GLOBAL)`.
 */
export function singleton<N extends keyof Services>(
  name: N,
  make: () => Services[N],
  lifetime?: Lifetime,
): Services[N] {
  provide(name, make, lifetime)
  const present = () => service(name) as any
  const methods = new Map<PropertyKey, (...values: unknown[]) => unknown>()
  const handler: ProxyHandler<any> = {
    get(_, key) {
      const known = methods.get(key)
      if (known) return known
      const one = present()
      const value = one[key]
      if (typeof value !== 'function' || Object.hasOwn(one, key)) return value
      // Calls the method on the instance itself, so that a reply arriving after a reset reaches the instance that
      // asked.
      const method = (...values: unknown[]) => present()[key](...values)
      methods.set(key, method)
      return method
    },
    set: (_, key, value) => Reflect.set(present(), key, value),
  }
  for (const trap of FORWARDED)
    handler[trap] = (_: object, ...rest: any[]) => reflect[trap](present(), ...rest)
  return new Proxy({}, handler)
}

/** With these, `instanceof`, spies and the console see the instance too. */
const FORWARDED = [
  'has',
  'deleteProperty',
  'ownKeys',
  'getPrototypeOf',
  'getOwnPropertyDescriptor',
  'defineProperty',
] as const
const reflect = Reflect as any
