import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { ExchangeConfig } from '@/data/offers'
import type { Label, Node, Prefab, Sprite } from '@/engine'
import type { OfferButton } from '@/features/offers'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { drawRewardPart } from '@/ui/rewards/rewardParts'
import type { OfferCountdown } from '../widgets/OfferCountdown'
import { addCell, contentsOf, discountText, showPicture } from '../widgets/offerParts'

/** The item that the buyer's allies get, by the offer's `alliance_gift`. */
const ALLIANCE_GIFTS: Record<number, number | undefined> = {
  9100001: 2000001,
  9100002: 2000002,
  9100003: 2000003,
}

/** The paint of the field: blue for the cheapest tier, violet for the next, gold for all above. */
const qualityOf = ({ product_id: tier }: ExchangeConfig) => (tier <= 6 ? 3 : tier <= 30 ? 4 : 5)

/** One special offer or daily pack. */
export class PreferentialGiftCellComponent extends ComponentBase {
  field!: Sprite
  picture!: Sprite
  nameLabel!: Label
  descLabel!: Label
  offLabel!: Label
  countdown!: OfferCountdown
  content!: Node
  itemPrefab!: Prefab
  allianceGiftNode!: Node
  buyButton!: OfferButton

  private allianceGiftMapItemId: number | undefined

  /** `gone` runs when the player taps the price of a pack that has left the list. */
  init(pack: ExchangeConfig, gone: () => void): void {
    this.countdown.show(pack.id)
    this.nameLabel.text = LOCAL.getText(pack.name)
    this.descLabel.text = LOCAL.getText(pack.desc)
    this.content.destroyChildren()
    for (const thing of contentsOf(pack)) drawRewardPart(addCell(this.content, this.itemPrefab), thing)
    GameTools.setSpriteFrame(`offers/stage_${qualityOf(pack)}`, this.field)
    this.picture.node.active = pack.remoteImage !== ''
    showPicture(pack, this.picture)
    this.buyButton.show(pack, { gone })
    this.offLabel.text = discountText('exchangeUi001', pack.off)
    this.allianceGiftMapItemId = ALLIANCE_GIFTS[pack.alliance_gift]
    this.allianceGiftNode.active = this.allianceGiftMapItemId !== undefined
  }

  allianceGiftBtnClick(): void {
    const itemId = this.allianceGiftMapItemId
    if (itemId) UI.OpenUI('PropDetailPanel', this.allianceGiftNode, itemId, GameDefine.ResourceType.Item)
  }
}
