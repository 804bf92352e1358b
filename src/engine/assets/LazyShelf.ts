import { outside } from '../device/outside'
import type { AssetClass, Shelf } from './Shelf'
import { after, type Soon } from './soon'

/** Assets by path, each either the content itself or a function that loads it. */
export type Supplies<T> = Record<string, T | (() => Promise<T>)>

/** The module that makes what a folder has no modules for: it exports a function of the name. */
const ANY_NAME = '[name]'

/** Assets that are loaded on first request and then cached. */
export class LazyShelf<T, A extends object> implements Shelf {
  private readonly kept = new Map<string, A>()
  /** What the modules of any name export, by their paths. */
  private readonly makers = new Map<string, Soon<Maker<T>>>()

  constructor(
    private readonly supplies: Supplies<T>,
    private readonly make: (path: string, content: T) => A,
    /** The only kind that lies here, if there is but one. */
    private readonly kind: AssetClass | null = null,
  ) {}

  paths() {
    return Object.keys(this.supplies).filter(path => !path.endsWith(ANY_NAME))
  }

  holds(path: string, kind: AssetClass | null) {
    const isHere = Object.hasOwn(this.supplies, path) || Object.hasOwn(this.supplies, anyBeside(path))
    return isHere && (!kind || !this.kind || kind === this.kind)
  }

  get(path: string): Soon<A> {
    const kept = this.kept.get(path)
    if (kept) return kept
    return after(this.contentOf(path), content => {
      // A concurrent request may have built the asset already; all callers share one instance.
      const asset = this.kept.get(path) ?? this.make(path, content)
      this.kept.set(path, asset)
      return asset
    })
  }

  private contentOf(path: string): Soon<T> {
    const own = this.supplies[path]
    if (own !== undefined) return contentIn(own)
    const name = path.slice(path.lastIndexOf('/') + 1)
    return after(this.makerAt(anyBeside(path)), make => make(name))
  }

  /** An island asks for dozens of figures at once: their module is imported for the first of them. */
  private makerAt(path: string): Soon<Maker<T>> {
    const known = this.makers.get(path)
    if (known) return known
    const maker = contentIn(this.supplies[path]!) as Soon<Maker<T>>
    this.makers.set(path, maker)
    if (maker instanceof Promise) maker.catch(() => this.makers.delete(path))
    return maker
  }
}

type Maker<T> = (name: string) => T

const anyBeside = (path: string) => path.slice(0, path.lastIndexOf('/') + 1) + ANY_NAME

const contentIn = <T>(supply: T | (() => Promise<T>)): Soon<T> =>
  typeof supply === 'function' ? outside((supply as () => Promise<T>)()) : supply
