/*
 * Defines a weekly race in merging units, with small daily goals beside the ranking. Reaching all
 * four goals of a day brings 2 + 4 + 6 + 8 = 20 exchange tokens.
 */
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { type Activity, everybody, type RankBand } from './Activity'
import { daily, task } from './tasks'

/**
 * Both ends belong to the band, and places count from 1. The bands must neither overlap nor leave
 * gaps, as the first match wins and a place outside them gets no prize: place 3 brings 150 gold
 * and 40 tokens.
 */
const band = (from: number, to: number, gold: number, tokens: number): RankBand => ({
  from,
  to,
  prize: { gold, items: [[ITEM.exchangeToken, tokens]] },
})

/** Who merges the most units in a week. Its daily targets are the steady source of exchange tokens. */
export const MERGE_RACE: Activity = {
  id: 21,
  showUiType: 'ActivityDailyRank',
  priority: 80,
  look: 'mergeRace',
  name: 'activity_name_21',
  desc: 'activity_rules_21',
  isFor: everybody,
  record: { bannerDes: 'activity_desc_21' },
  targets: [1, 5, 15, 30].map((merges, i) =>
    daily(
      task(
        'mergeUnits',
        merges,
        {
          items: [
            [ITEM.exchangeToken, 2 * (i + 1)],
            [SIZES.trainingSpeedup, i + 1],
          ],
        },
        { targetType: 3, targetTypeTittle: 'activity_counts_merges' },
      ),
    ),
  ),
  ranking: {
    counts: 'mergeUnits',
    rivalsReach: 120,
    bands: [
      band(1, 1, 300, 80),
      band(2, 3, 150, 40),
      band(4, 10, 60, 20),
      band(11, 99, 20, 10),
      band(100, 9999, 5, 5),
    ],
  },
}
