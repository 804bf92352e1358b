/** What a search on the world map looks for: the "pointType" of its request, which knows other numbers than the tiles. */
export enum SearchKind {
  Monster = 1,
  Resource = 2,
}
