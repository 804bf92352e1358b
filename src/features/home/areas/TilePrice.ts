import { EventId, GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  type Animation,
  type Button,
  backOut,
  cameraOf,
  type Label,
  moveBy,
  type Node,
  type Point,
  picture,
  point,
  runAction,
  SizeMode,
  type Sprite,
  scaleTo,
  screenBox,
  toWorld,
  worldToScreen,
} from '@/engine'
import { GuideAreaId, UnLockTileOrderIds } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService, service, withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import type { KeyButton } from '@/ui/controls'
import { offerCoins } from '@/ui/shortages/offerCoins'
import { isSea } from './covers'
import { isFreeSea, isInviting, judge, missingLevel, nextPrice } from './verdict'

const { GuideState } = GameDefine
/** The finger leads here; while the player's level is too low, it looks for something else. */
const FINGER_AREA = 807
const POP = 0.22
const ASIDE = 0.15
/** Of the part of the sign that takes taps. */
const WIDTH = { words: 180, lock: 90 }
/** Price signs are drawn below the markers of the player's own items. */
export const SIGNS_DEPTH = -1

/** What it takes to unlock an area: on a sign over each of the first ones, and in a panel for the player to agree. */
export class TilePrice extends ComponentBase {
  /** The sign, with a coin before the price, or only a padlock. */
  sign!: Node
  signText!: Label
  signCoin!: Node
  board!: Sprite
  /** The sign's waving animation, which draws the player's attention. */
  waving!: Animation
  centerNode!: Node
  levelLabel!: Label
  gold2Label!: Label
  /** Only where the area also costs gold. */
  goldNode!: Node
  goldLabel!: Label
  unlockcoinBtn!: KeyButton
  unlockFreeBtn!: Button
  private areaId = 0
  private panelPlace: Point | null = null

  show(areaId: number, isShown: boolean): void {
    this.areaId = areaId
    const price = nextPrice()
    const isFree = this.isFree()
    // Later the land all round is for sale, at the same price: the panel names it.
    const hasWords = isFree || UnLockTileOrderIds.includes(areaId)
    this.board.sizeMode = SizeMode.Trimmed
    this.board.spriteFrame = picture(`home/${hasWords ? 'price' : 'lock'}_${isSea(areaId) ? 'buoy' : 'sign'}`)
    this.sign.width = hasWords ? WIDTH.words : WIDTH.lock
    this.signCoin.parent!.active = hasWords
    this.sign.active = isShown && price !== undefined && !this.centerNode.active
    this.wave(this.sign.active && isInviting(areaId))
    if (!price) return
    const missing = isFree ? 0 : missingLevel()
    const coins = GameTools.GetLargeNumberShow(price.cost_coin)
    this.signCoin.active = !isFree && !missing
    this.signText.text = isFree ? LOCAL.getText('area_free') : missing ? levelText(missing) : coins
    this.levelLabel.text = isFree
      ? ''
      : `${levelText(missing || price.min_level)}${LOCAL.getText(missing ? '100231' : '101023')}`
    this.gold2Label.text = coins
    this.goldNode.active = price.cost_gold > 0
    this.goldLabel.text = String(price.cost_gold)
    this.unlockcoinBtn.node.active = !isFree
    this.unlockFreeBtn.node.active = isFree
    // The pale button still accepts a tap, which tells the player what is missing.
    this.unlockcoinBtn.isPale = missing > 0
  }

  private wave(isOn: boolean) {
    const { waving, sign } = this
    if (isOn === waving.isPlaying) return
    if (isOn) return waving.play()
    waving.stop()
    sign.angle = 0
  }

  open(isOpen: boolean): void {
    const { centerNode } = this
    centerNode.active = isOpen
    // Building bubbles may cover the sign, but not the open confirmation panel.
    centerNode.parent!.zIndex = isOpen ? 1 : SIGNS_DEPTH
    if (!isOpen) return
    centerNode.scale = 0.5
    centerNode.position = this.panelPlace ??= centerNode.position
    const map = UI.ShownIsland
    map?.moveTo(point(this.node.x + centerNode.x, this.node.y + centerNode.y), this.clearPanel, this)
    runAction(centerNode, scaleTo(POP, 1).easing(backOut))
  }

  /** At the island's edges the camera can't bring the panel to the middle, and it may lie under the main screen's buttons. */
  private clearPanel() {
    const { centerNode } = this
    const way = centerNode.active && findService('mainUI')?.wayClear(screenBox(centerNode))
    const zoom = cameraOf(centerNode)?.zoomRatio ?? 1
    if (way) runAction(centerNode, moveBy(ASIDE, point(way.x / zoom, way.y / zoom)))
  }

  /** What the player taps next to buy the area, once its panel is open. */
  get openButton(): Node | null {
    if (!this.centerNode.active) return null
    return this.isFree() ? this.unlockFreeBtn.node : this.unlockcoinBtn.node
  }

  private isFree() {
    return isFreeSea(this.areaId) || (DATA.UserData.AreaLandUnLockNum ?? 0) > 0
  }

  /** Handles the player's confirmation of the unlock. */
  SureUnLockArea(): void {
    const { areaId } = this
    const { UserData } = DATA
    const price = nextPrice()
    if (service('tutorial').GuideStep === GuideState.Enemy && areaId !== GuideAreaId)
      EVENT.emit(EventId.GuideStepChange)
    if (!price || UserData.checkAreaUnLock(areaId)) return
    if (!this.isFree()) {
      if (price.cost_coin > UserData.Resource.Coin) return offerCoins()
      if (price.cost_gold > UserData.Resource.Gold) return withService('freeGold', offer => offer.ShowView())
      if (missingLevel() > 0) {
        if (areaId === FINGER_AREA) {
          findService('taskGuide')?.ResetGuide()
          EVENT.emit('onShowTaskTips')
        }
        return tip('100233')
      }
      if (!judge(areaId).canunlock) return tip('100234')
    }
    this.unlock(this.isFree() ? 0 : price.cost_coin)
  }

  /** For the tutorial, which asks by itself and again with each tap: nobody is told to wait for what he hasn't ordered. */
  unlockUnasked(): void {
    if (this.unlockFreeBtn.interactable) this.unlock()
    else NET.askForLostLine()
  }

  /** Requests the unlock. The server charges the price and reports any defenders. */
  unlock(coins = 0): void {
    const { areaId, unlockcoinBtn, unlockFreeBtn } = this
    unlockcoinBtn.interactable = unlockFreeBtn.interactable = false
    NET.send(RequestId.UNLOCK_AREA_WAR, { id: areaId }, ({ ok, data: reply, text }) => {
      const data = reply?.unlockArea === undefined ? undefined : reply
      if (data) keepUnlock(areaId, data.unlockArea)
      else if (ok) UI.ShowTips(LOCAL.getText('100232') + (reply ? text : ''))
      if (!this.isLive()) return
      unlockcoinBtn.interactable = unlockFreeBtn.interactable = true
      if (!data) return
      if (this.centerNode.active) EVENT.emit('SelUnlockTile', { tid: areaId })
      GameTools.AddCoinCostExpByPosInUI(coins, worldToScreen(this.node, toWorld(this.node, point())))
    })
  }
}

/** Records an unlock. The count never decreases, since a late reply carries an older value. */
function keepUnlock(areaId: number, count: number) {
  const { UserData } = DATA
  UserData.AreaUnLockNum = Math.max(UserData.AreaUnLockNum, count)
  EVENT.emit(EventId.UnlockTileEnd, { tid: areaId })
  UI.ShownIsland?.checkMoveRound()
}
