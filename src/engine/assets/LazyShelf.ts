import { outside } from '../device/outside'
import type { AssetClass, Shelf } from './Shelf'
import { after, type Soon } from './soon'

/** An asset, or how to bring what it is made of. */
export type Supplies<T> = Record<string, T | (() => Promise<T>)>

/** Things that come when they are first asked for, and stay. */
export class LazyShelf<T, A extends object> implements Shelf {
  private readonly kept = new Map<string, A>()

  constructor(
    private readonly supplies: Supplies<T>,
    private readonly make: (path: string, content: T) => A,
    /** The only kind that lies here, if there is but one. */
    private readonly kind: AssetClass | null = null,
  ) {}

  paths() {
    return Object.keys(this.supplies)
  }

  holds(path: string, kind: AssetClass | null) {
    return Object.hasOwn(this.supplies, path) && (!kind || !this.kind || kind === this.kind)
  }

  get(path: string): Soon<A> {
    const kept = this.kept.get(path)
    if (kept) return kept
    const supply = this.supplies[path]!
    const content: Soon<T> = isMaker(supply) ? outside(supply()) : supply
    return after(content, content => {
      // Somebody else may have asked for it, and got it, in the meantime: everybody shares the same one.
      const asset = this.kept.get(path) ?? this.make(path, content)
      this.kept.set(path, asset)
      return asset
    })
  }
}

const isMaker = <T>(supply: T | (() => Promise<T>)): supply is () => Promise<T> =>
  typeof supply === 'function'
