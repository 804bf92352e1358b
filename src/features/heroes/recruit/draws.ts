// What the pages of the recruitment screen share.
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { withService } from '@/framework/service'
import { tip, UI } from '@/ui'

/**
 * Checks neither tickets nor limits; pages with a limit test it before they call. The result does
 * not come back here but through the messages that redraw the pages.
 */
export function recruit(extractId: number, num: number, useHaveNum = false): void {
  withService('heroRecruit', recruiter => recruiter.doRecruit(extractId, num, useHaveNum))
}

export const sayNoDrawsLeft = (): void => tip('100462')
export const showRewards = (extractId: number): void => UI.OpenUI('HeroRecruitRewardListPopup', extractId)
export const showChances = (extractId: number): void =>
  GameTools.showProbability(GameDefine.ProbabilityType.HERO, extractId)

/**
 * A draw without a table row asks for the amount of item 0.
 */
export const ticketsFor = (extractId: number): number =>
  DATA.UserData.getItemAmount(TABLE.getTableDataById('extract', extractId)?.itemId ?? 0)

/** Counts down to a server time, and hides `node` from then on. */
export function countDown(node: Node, label: Label, endTime: number): void {
  // With an end at 1000 and a server time of 940, 60 are left. At 1000 the node hides and the
  // label keeps its last text.
  const left = endTime - DATA.ServerTime
  node.active = left > 0
  if (left > 0) label.text = GameTools.getSimpleTimeShow(left)
}
