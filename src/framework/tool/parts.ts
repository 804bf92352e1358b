type Part = new () => object
type Meet<P> = (P extends P ? (part: P) => void : never) extends (all: infer A) => void ? A : never

/** The combined members of all parts. */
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
 * A method that reaches into other parts says so: `this: Item`. A name exists once among the parts and the class
 * itself, or this throws; a part may override what the class inherits.
 */
export function takeMethods(type: { name: string; prototype: object }, parts: readonly Part[]): void {
  const owners: Owners = new Map()
  claim(owners, type.name, Object.getOwnPropertyNames(type.prototype))
  for (const { name, prototype } of parts) {
    const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(prototype)
    claim(owners, name, Object.keys(members))
    Object.defineProperties(type.prototype, members)
  }
  unchecked.set(parts, owners)
}

export function takeFields(one: object, parts: readonly Part[]): void {
  const owners = unchecked.get(parts)
  if (owners) {
    unchecked.delete(parts)
    claim(owners, one.constructor.name, Object.keys(one))
  }
  for (const Part of parts) {
    const fields = new Part()
    if (owners) claim(owners, Part.name, Object.keys(fields))
    Object.assign(one, fields)
  }
}

/** The class that each member comes from, by the member's name. */
type Owners = Map<string, string>

/** Fields exist only on an instance, so the first one that is made is checked. */
const unchecked = new WeakMap<readonly Part[], Owners>()

function claim(owners: Owners, owner: string, members: readonly string[]) {
  for (const member of members) {
    if (owners.has(member))
      throw new Error(
        `"${member}" is in both ${owners.get(member)} and ${owner}, which make up one class. Use the one that exists, or rename the new one.`,
      )
    owners.set(member, owner)
  }
}
