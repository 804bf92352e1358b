/*
 * Builds the stage of an offer that sells supplies. `supplyParts` makes a fresh set of references,
 * and `SupplyOffer` hangs them on the elements it creates, so both ends must use the same set.
 * `itemPrefab` travels in that set too, but it is a prefab and not a reference.
 */
import itemPrefab from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, ref, Sprite } from '@/engine'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { CornerTag, type Holding, type PictureName } from '..'
import { BuyButton, OfferStage } from '../offers'
import { RewardStrip } from './parts'

/** The references of a section that sells supplies. */
export const supplyParts = () => ({
  field: ref(Sprite),
  titleMain: ref(Label),
  valueLabel: ref(Label),
  PropItemLayout: ref(Node),
  buyBtn: ref(OfferButton),
  itemPrefab,
})

interface Supplies extends Holding {
  parts: ReturnType<typeof supplyParts>
  picture?: PictureName
}

/**
 * What is left in `stage`, `picture` included, goes to `OfferStage` first, so the quality, texts
 * and references written after it win.
 */
export const SupplyOffer = ({ parts, children, ...stage }: Supplies): Node => (
  <OfferStage
    {...stage}
    ref={parts.field}
    quality={3}
    titleRef={parts.titleMain}
    text="112042"
    textRef={parts.valueLabel}
  >
    {children}
    <CornerTag text="102262" left={-6} top={12} />
    <RewardStrip cells={parts.PropItemLayout} />
    <BuyButton ref={parts.buyBtn} text="102146" width={190} right={20} bottom={22} />
  </OfferStage>
)
