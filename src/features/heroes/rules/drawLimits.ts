import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Extract } from './freeDraws'

const elite = { limit: Extract.Land, counter: 'heroEliteNum' } as const

/** Whose daily limit holds for a kind of draw, and which counter has the paid draws of today. */
const LIMITS = {
  [Extract.Super]: { limit: Extract.Super, counter: 'heroSuperRecruit' },
  [Extract.SkillBooks]: { limit: Extract.SkillBooks, counter: 'heroSkillLotteryTodayNum' },
  [Extract.Land]: elite,
  [Extract.Sea]: elite,
  [Extract.Air]: elite,
} as const

/** The paid draws of this kind that the player may still make today. */
export function drawsLeft(extractId: number): number {
  if (!(extractId in LIMITS)) return Number.POSITIVE_INFINITY
  const { limit, counter } = LIMITS[extractId as keyof typeof LIMITS]
  const most = TABLE.getTableDataById('extract', limit)?.times ?? 0
  return Math.max(0, most - DATA.UserData.HeroRecruits[counter])
}
