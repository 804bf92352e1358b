/** Sets of flags, one bit each. An absent set is empty; an absent flag is contained in none. */
type Flags = number | null | undefined

export const contain = (set: Flags, flags: Flags): boolean =>
  set != null && flags != null && (flags & ~set) === 0

export const add = (set: Flags, flags: Flags): number => (set ?? 0) | (flags ?? 0)

/** Removes the flags only when the set contains all of them. */
export const remove = (set: Flags, flags: Flags): number =>
  contain(set, flags) ? set! & ~flags! : (set ?? 0)
