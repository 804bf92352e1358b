/** The values of a constant table, so that the table's name serves as their type too. */
export type ValueOf<Table> = Table[keyof Table]

/** The name of an enum's member: `NameIn<typeof Names, Names.START_LOGIN>` is `'START_LOGIN'`. */
export type NameIn<Enum, Member> = { [K in keyof Enum]: Enum[K] extends Member ? K : never }[keyof Enum] &
  string
