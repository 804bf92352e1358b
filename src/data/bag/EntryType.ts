/** What an entry of the bag is; the server knows its pockets by the same numbers. */
export enum EntryType {
  Item = 0,
  /** A stored building. */
  Building = 1,
  /** Stored units of one kind. */
  Units = 2,
}
