import type { Soon } from './soon'

/** The class of an asset names its kind. */
export type AssetClass<A extends object = object> = abstract new (...args: any[]) => A

/** Holds assets of a few kinds by their paths. */
export interface Shelf {
  paths(): Iterable<string>
  /** Without a kind: whatever lies there. */
  holds(path: string, kind: AssetClass | null): boolean
  /** Asked only for what it holds. */
  get(path: string, kind: AssetClass | null): Soon<object>
}
