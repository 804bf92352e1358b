type Part = new () => object
type Meet<P> = (P extends P ? (part: P) => void : never) extends (all: infer A) => void ? A : never

/** All that the parts have. */
export type AllOf<Parts extends readonly Part[]> = Meet<InstanceType<Parts[number]>>

/**
 * Makes one class for callers out of a class for each subject:
 *
 *     const PARTS = [Cells, Look] as const
 *     export interface Item extends AllOf<typeof PARTS> {}
 *     export class Item {
 *       constructor() {
 *         takeFields(this, PARTS)
 *       }
 *     }
 *     takeMethods(Item, PARTS)
 *
 * A method that reaches into other parts says so: `this: Item`.
 */
export function takeMethods(type: { prototype: object }, parts: readonly Part[]): void {
  for (const { prototype } of parts) {
    const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(prototype)
    Object.defineProperties(type.prototype, members)
  }
}

export function takeFields(one: object, parts: readonly Part[]): void {
  for (const Part of parts) Object.assign(one, new Part())
}
