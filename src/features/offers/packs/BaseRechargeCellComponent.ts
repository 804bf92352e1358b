/*
 * Draws one card of the gold tab, which is either a pack for money or the free gold for a video.
 * The parent list calls one of the two init methods, and `_exchangeId` then decides what a tap, an
 * event or a payment result means for the card. A tap on a pack goes to the price button of the
 * base class. A tap on the free card plays a video first, and asks the server for the gold only
 * after that succeeded.
 */
import { EventId, GameDefine, type MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { tellVideoFailure } from '@/features/share'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { CONFIRM } from '@/ui'
import { PackCard } from './PackCard'

const { ILumShareType, LumSharePoint } = GameDefine
/**
 * `showPack` paints with 2 to 5, so 1 sets the free card apart.
 */
const PLAIN = 1

/** A pack of gold, or the free gold for a video. */
export class BaseRechargeCellComponent extends PackCard {
  doubleNode!: Node
  freeGoldNode!: Node
  freeCountLabel!: Label

  /** Null on the free card. */
  private _exchangeId: number | null = null
  private _freeMaxCounts = 0

  override cpnLoad(): void {
    super.cpnLoad()
    EVENT.on(EventId.UpdateFreeCoin, this.setFreeCount, this)
  }

  override cpnDestroy(): void {
    super.cpnDestroy()
    EVENT.off(EventId.UpdateFreeCoin, this.setFreeCount, this)
  }

  initPayItem(exchangeId: number, rank: number): void {
    const offers = service('exchange')
    // A pack that is no longer on sale is still drawn from the full catalogue; an id unknown to
    // both leaves the card untouched.
    const offer = offers.getCanPayExchangeConfigById(exchangeId) ?? offers.getExchangeConfigById(exchangeId)
    if (!offer) return
    this.become(exchangeId)
    this.showPack(offer, LOCAL.getText('gold_pack', offer.gold), rank, 'ExBuyBaseRecharge')
    this.doubleNode.active = (offer.multiple ?? 0) > 0
  }

  initVideoGetGold({ maxCounts = 0 }: { maxCounts?: number }): void {
    this.become(null)
    this._freeMaxCounts = maxCounts
    this.paint(PLAIN)
    this.doubleNode.active = false
    this.nameLabel.text = LOCAL.getText('112192')
    this.setFreeCount()
  }

  setFreeCount(): void {
    // The event reaches the cards of packs too, and they must ignore it.
    if (this._exchangeId === null) this.freeCountLabel.text = LOCAL.getText('101092', this.videosLeft)
  }

  override buyBtnClick(): void {
    if (this._exchangeId === null) this.videoGetGold()
    else super.buyBtnClick()
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    // `Number` lets an id that arrives as text match; the free card's null equals no number.
    const isBought = data.isSuc === 1 && Number(data.exchangeId) === this._exchangeId
    // Read anew, as the purchase may have changed the multiple. If the pack has gone off sale, the
    // mark stays as it is.
    const offer = isBought ? service('exchange').getCanPayExchangeConfigById(data.exchangeId) : null
    if (offer) this.doubleNode.active = (offer.multiple ?? 0) > 0
    return true
  }

  private become(exchangeId: number | null) {
    this._exchangeId = exchangeId
    this.freeGoldNode.active = exchangeId === null
    this.goldIconSprite.node.active = this.price.node.active = exchangeId !== null
  }

  private get videosLeft(): number {
    // With a limit of 5, 3 videos watched leave 2, and 6 watched leave 0 instead of -1.
    return Math.max(0, this._freeMaxCounts - DATA.UserData.GoldVideoCount)
  }

  private videoGetGold() {
    if (this.videosLeft === 0) return CONFIRM.ShowView(LOCAL.getText('100172'), LOCAL.getText('100127'))
    const { SP_ShopFreeDiamondVideo } = LumSharePoint
    service('share').LumShareSDKDoAction(SP_ShopFreeDiamondVideo, ILumShareType.shartype_watchAd, null, {
      success: () => this.sendGetGold(),
      fail: tellVideoFailure,
    })
  }

  private sendGetGold() {
    NET.send(RequestId.VIDEO_GET_GOLD, {}, ({ data }) => {
      // Tested against undefined so that a count of 0 is stored too.
      if (data?.goldVideoCount !== undefined) DATA.UserData.updateGoldVideoCount(data.goldVideoCount)
      if (data?.resource) service('resFly').Bring(this.node, data.resource)
    })
  }
}
