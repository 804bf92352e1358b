import { int, key, keys, wordList, words } from '../columns'
import { range, table } from '../Table'

/** Privileges besides the bonuses. What stays is listed again: "new" is what the level before lacks. */
const privileges = (level: number) => (level >= 2 ? ['vip_right_face'] : [])
const bonuses = (level: number) => [
  `109001|${200 * level}`,
  ...(level >= 4 ? ['102001|1'] : []),
  ...(level >= 6 ? ['143001|500'] : []),
  ...(level >= 8 ? [`103001|${100 * level}`] : []),
  ...(level >= 10 ? [`108001|${100 * level}`] : []),
]

export const vipOffer = (level: number) => 15100 + level

export default table(
  'vip',
  {
    level: int,
    /** From zero; one for each gold bought. */
    vip_point: int,
    head_key: words,
    switch_key: wordList('|'),
    effect: keys('effect_buff', ',', '|'),
    vip_exchange: key('exchange'),
  },
  range(1, 12, level => ({
    level,
    vip_point: Number((60 * 2.2 ** (level - 1)).toPrecision(2)),
    head_key: '',
    switch_key: privileges(level).join('|'),
    effect: bonuses(level).join(','),
    vip_exchange: vipOffer(level),
  })),
)
