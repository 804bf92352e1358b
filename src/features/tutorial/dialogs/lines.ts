import { EventId } from '@/core/const'
import type { RowOf } from '@/core/table'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { GuideData } from '../progress/GuideData'
import { claimCoins } from './claimCoins'

/** A row of the table "dialog", or one that its opener has made up. */
export type DialogLine = Pick<RowOf<'dialog'>, 'id' | 'type' | 'txt'> & {
  bi_point?: number
  /** Where units wait to join the player. */
  areaId?: number
}

/** Lines of two parts: a tap brings the second. */
export const SECOND_PART: Readonly<Record<number, number>> = {
  7: 8,
  10: 11,
  12: 13,
  101: 102,
  209: 210,
}

const hint = () => void GuideData.getInst().checkGuideTips()
const showHow = () => EVENT.emit(EventId.GuideShowArmy)

function faceEnemy() {
  GuideData.getInst().checkGuideTips([], true)
  showHow()
}

function leadToBuilding() {
  findService('mainHints')?.playBuildBtnGuideAni()
  hint()
}

const nothing = () => {}

/** What follows when the player has heard a line; after all others he gets a hint. */
const FOLLOW_UPS: Readonly<Record<number, (areaId: number) => void>> = {
  0: nothing,
  5: faceEnemy,
  6: nothing,
  7: nothing,
  8: () => {
    hint()
    showHow()
  },
  11: leadToBuilding,
  12: nothing,
  101: nothing,
  102: areaId => areaId && GuideData.getInst().map?.AutoPutUnlockAreaArmy(areaId, false),
  // The story's own line 201 is no offer of coins.
  201: () => GuideData.getInst().isStoryPlaying || claimCoins(),
  202: nothing,
  210: leadToBuilding,
  212: faceEnemy,
}

export const follow = (dialogId: number, areaId: number): void => (FOLLOW_UPS[dialogId] ?? hint)(areaId)
