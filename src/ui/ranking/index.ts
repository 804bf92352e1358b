export { ownEntry, playerEntry, type RankEntry, type RankedPlayer } from './entries'
export { RankingList, type RankingPage, type RankingSource } from './RankingList'
export { RankRow } from './RankRow'
