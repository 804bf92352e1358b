import { EventId } from '@/core/const'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { findService, service } from '@/framework/service'
import { leadToMonster } from '@/ui/items/searchMonster'
import { POWER_ROW } from '../finger/steps'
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
  301: 302,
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

/** Levels below the player's own of a monster that the first army beats in any case. */
const EASY_PREY = 4

/** Opens the popup of the tile that the player came for. It had to wait for the adviser's line. */
function showWhatWasSought() {
  const [{ jumpToCoord: place }, { WorldCoord: city }] = [service('worldMap'), DATA.UserData]
  if (place.x !== city.x || place.y !== city.y) new FMessage('WorldMapJumpToTileClick', place).send()
}

function leadToFirstPrey() {
  const level = Math.max(1, DATA.UserData.Level - EASY_PREY)
  leadToMonster({ minLevel: level, maxLevel: level, groupType: 1, pointType: 1 })
}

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
  301: nothing,
  302: leadToFirstPrey,
  303: showWhatWasSought,
  304: () => findService('taskGuide')?.StartSpecialGuide(POWER_ROW),
}

export const follow = (dialogId: number, areaId: number): void => (FOLLOW_UPS[dialogId] ?? hint)(areaId)
