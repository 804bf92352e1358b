import type { Reward } from '#/protocol'
import type { ReportStr } from '#/protocol/battle'
import type { NBattleReportType } from '@/core/const/battle'
import { MailType } from '@/data/mail/MailType'
import { fight } from '../../battle/fight'
import type { Force } from '../../battle/forces'
import type { Player } from '../../core/Player'
import { mailReport } from '../../mail/reports'
import { sumOfRewards } from '../../player/rewards'
import type { March } from './March'

export interface Clash {
  fightType: NBattleReportType
  defenders: Force[]
  /** Runs after a victory only, for each march of the party. Returns what its owner was given, for his report. */
  onVictory?(march: March<any>): Reward | undefined
  mailType?: MailType
  report?: Partial<ReportStr>
}

/** A march fights at its target with its party, and every player who took part gets the report. True when the march has won. */
export function clash(
  march: March<any>,
  { fightType, defenders, onVictory, mailType = MailType.type_war, report }: Clash,
): boolean {
  const forces = march.party.map(({ force }) => force)
  const { battle, won } = fight(fightType, forces, defenders)
  const mail = (players: Player[], reward?: Reward) => {
    const whole = { battle, reward, pointStr: march.to, srcPointStr: march.from, ...report }
    // The mail of a rally boss lists the loot itself.
    const itemStr = reward?.items?.map(({ itemId, itemCount }) => ({ itemId, amount: itemCount }))
    mailReport(players, mailType, whole, mailType === MailType.type_AssemblyBoss ? { itemStr } : {})
  }
  const rewards = march.party.flatMap(one => {
    one.hasWon = won
    const reward = won ? onVictory?.(one) : undefined
    mail([one.owner], reward)
    return reward ?? []
  })
  const holders = new Set(defenders.flatMap(({ player }) => player ?? []))
  mail([...holders], rewards.length > 1 ? sumOfRewards(rewards) : rewards[0])
  return won
}
