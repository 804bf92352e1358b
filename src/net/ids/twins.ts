type NamesOf<Ids extends Record<string, number>> = { [Name in keyof Ids as Ids[Name]]: Name }
type IfSeveral<Name, All = Name> = Name extends All ? ([All] extends [Name] ? never : Name) : never

/** The names that share a number; `never` while each has its own. */
export type Twins<Ids extends Record<string, number>> = {
  [Id in keyof NamesOf<Ids>]: IfSeveral<NamesOf<Ids>[Id]>
}[keyof NamesOf<Ids>]

/** Takes no other type than `never`. */
export type None<T extends never> = T
