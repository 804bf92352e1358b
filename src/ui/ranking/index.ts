export { ownEntry, playerEntry, type RankEntry } from './entries'
export { RankingList, type RankingPage, type RankingSource } from './RankingList'
export { RankRewardRow, RankRewards } from './RankRewards'
export { RankRow } from './RankRow'
