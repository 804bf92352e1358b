const LONGEST_PAGE = 100

export interface PageRange {
  start: number
  end: number
}

/** The entries from `start` to `end`, both included; never more than a hundred. */
function pageOf<T>(entries: readonly T[], { start, end }: PageRange): T[] {
  return entries.slice(start, Math.min(end + 1, start + LONGEST_PAGE))
}

/**
 * Orders the contenders by score, best first; equal scores keep their order.
 *
 *     const ranking = rankBy(players, player => islandOf(player).power)
 *     return { rank: ranking.placeOf(player), list: ranking.page(params, rankedPlayer) }
 */
export function rankBy<T>(contenders: Iterable<T>, scoreOf: (contender: T) => number) {
  const places = [...contenders].map(who => ({ who, score: scoreOf(who) })).sort((a, b) => b.score - a.score)
  return {
    /** Counted from 0; -1 for someone who isn't ranked. */
    placeOf: (contender: T | null | undefined): number => places.findIndex(({ who }) => who === contender),
    page: <Row>(range: PageRange, describe: (contender: T, score: number) => Row): Row[] =>
      pageOf(places, range).map(({ who, score }) => describe(who, score)),
  }
}
