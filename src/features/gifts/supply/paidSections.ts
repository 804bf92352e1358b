/*
 * Fills the two paid sections of the supply column. Both go through showFirst, which takes the
 * first payable offer of their kind and draws its button, title and reward row; each then appends
 * what the row doesn't hold, such as a promised unit. The `refresh` they receive is passed to the
 * button, so that a vanished offer makes the column decide on the section again.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { GIFT_UNITS, LUXURY } from '@/core/tools/rules/gifts'
import type { ExchangeConfig } from '@/data/offers'
import type { Label, Node, Prefab, Sprite } from '@/engine'
import { coinEstimate, type OfferButton, promisedUnit } from '@/features/offers'
import { service } from '@/framework/service'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { addCell } from '../widgets/offerParts'
import { SupplySection } from './sections'

const { GiftType, ResourceType } = GameDefine

/** A section that sells the first offer of a kind. */
class PaidSection extends SupplySection {
  field!: Sprite
  titleMain!: Label
  valueLabel!: Label
  PropItemLayout!: Node
  itemPrefab!: Prefab
  buyBtn!: OfferButton

  /**
   * Returns undefined with nothing drawn when no offer of the kind is left; callers must stop
   * there, before adding cells of their own.
   */
  protected showFirst(
    type: GameDefine.GiftType,
    action: string,
    gone: () => void,
  ): ExchangeConfig | undefined {
    const [offer] = service('exchange').getCanPayExchangeConfigArrayByType(type)
    if (!offer) return undefined
    this.buyBtn.show(offer, { action, gone })
    this.titleMain.text = LOCAL.getText(offer.name)
    GetRewardToPanel_New(this.PropItemLayout, TABLE.getTableDataById('reward', offer.reward), this.itemPrefab)
    return offer
  }

  /**
   * Adds a cell to those already in the layout, so it belongs after showFirst.
   */
  protected addUnit(rule: typeof GIFT_UNITS.advance): void {
    addCell(this.PropItemLayout, this.itemPrefab).UpdateArmyItem(promisedUnit(rule))
  }
}

/**
 * Sells the advance offer, adding the estimated coins and the promised unit to its reward row.
 */
export class AdvanceGiftSection extends PaidSection {
  override fill(refresh: () => void): void {
    if (!this.showFirst(GiftType.AdvanceGift, 'ExBuyAdvanceGift', refresh)) return
    const coins = coinEstimate()
    // An estimate of zero gets no cell.
    if (coins > 0) addCell(this.PropItemLayout, this.itemPrefab).UpdateRes(ResourceType.Coin, coins)
    this.addUnit(GIFT_UNITS.advance)
  }
}

/** Other luxury offers keep the prefab's text and picture. */
const LOOKS: Record<number, { text: string; picture: string } | undefined> = {
  [LUXURY.withUnit]: { text: '112056', picture: 'UI/ko_texture/FinancialCenter_3' },
  [LUXURY.large]: { text: '112057', picture: 'UI/ko_texture/FinancialCenter_5' },
}

/**
 * Sells the luxury offer, with a text and picture chosen by its id.
 */
export class LuxuryGiftSection extends PaidSection {
  override fill(refresh: () => void): void {
    const offer = this.showFirst(GiftType.LuxuryGift, 'ExBuyLuxuryGift', refresh)
    const look = offer && LOOKS[offer.id]
    // Covers both a missing offer and an id without an entry in LOOKS; in the second case the
    // button, title and rewards are already drawn.
    if (!look) return
    this.valueLabel.text = LOCAL.getText(look.text)
    GameTools.setSpriteFrame(look.picture, this.field)
    // Only this offer promises a unit; the large one shows its reward row alone.
    if (offer.id === LUXURY.withUnit) this.addUnit(GIFT_UNITS.luxury)
  }
}
