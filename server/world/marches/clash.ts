import type { Reward } from '#/protocol'
import type { ReportStr } from '#/protocol/battle'
import type { NBattleReportType } from '@/core/const/battle'
import { MailType } from '@/data/mail/MailType'
import { fight } from '../../battle/fight'
import type { Force } from '../../battle/forces'
import { mailReport } from '../../mail/reports'
import type { March } from './March'

export interface Clash {
  fightType: NBattleReportType
  defenders: Force[]
  /** Runs after a victory only. Returns what the attacker was given, for the report. */
  onVictory?(): Reward | undefined
  mailType?: MailType
  report?: Partial<ReportStr>
}

/** A march fights at its target, and every player who took part gets the report. True when the march has won. */
export function clash(
  march: March<any>,
  { fightType, defenders, onVictory, mailType = MailType.type_new_battle_report, report }: Clash,
): boolean {
  const { battle, won } = fight(fightType, [march.force], defenders)
  const reward = won ? onVictory?.() : undefined
  const players = new Set([march.owner, ...defenders.flatMap(({ player }) => player ?? [])])
  mailReport([...players], mailType, {
    battle,
    reward,
    pointStr: march.to,
    srcPointStr: march.from,
    ...report,
  })
  return won
}
