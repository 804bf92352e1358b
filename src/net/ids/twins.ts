type NamesOf<Ids extends Record<string, number>> = { [Name in keyof Ids as Ids[Name]]: Name }
type IfSeveral<Name, All = Name> = Name extends All ? ([All] extends [Name] ? never : Name) : never

/** The names that share a number; `never` while each has its own. */
export type Twins<Ids extends Record<string, number>> = {
  [Id in keyof NamesOf<Ids>]: IfSeveral<NamesOf<Ids>[Id]>
}[keyof NamesOf<Ids>]

/** The names in `Ids` whose number means something else in `Others`. */
export type Clashes<Ids extends Record<string, number>, Others extends Record<string, number>> = {
  [Id in keyof NamesOf<Ids> & keyof NamesOf<Others>]: Exclude<NamesOf<Ids>[Id], NamesOf<Others>[Id]>
}[keyof NamesOf<Ids> & keyof NamesOf<Others>]

/** Takes no other type than `never`. */
export type None<T extends never> = T
