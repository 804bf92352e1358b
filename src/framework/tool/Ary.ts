export const isEmpty = (list?: ArrayLike<unknown> | null) => !list || list.length === 0

export const inRange = (list: ArrayLike<unknown> | null | undefined, index: number) =>
  !!list && index >= 0 && index < list.length

/** Removes the first element that is the item. */
export function remove<T>(list: T[], item: T): void {
  const index = list.indexOf(item)
  if (index >= 0) list.splice(index, 1)
}
