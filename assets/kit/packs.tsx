import { Label, type Node, on, ref, Sprite } from '@/engine'
import { PackCard } from '@/features/offers/packs/PackCard'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { KeyButton } from '@/ui/controls'
import { type AnyRef, LongList } from '.'
import { BuyButton, OfferCard } from './offers'

/** The references of a `PackCard`. */
export const packParts = () => ({
  field: ref(Sprite),
  goldIconSprite: ref(Sprite),
  nameLabel: ref(Label),
  price: ref(OfferButton),
})

interface Packs {
  ref: AnyRef
  parts: ReturnType<typeof packParts>
  /** The component of a card, and what else stands on it. */
  children: unknown
}

/** The cards of packs, three in a row, below a tab's `OfferStage`. A tap anywhere on a card buys it. */
export const PackGrid = ({ ref: list, parts, children }: Packs): Node => (
  <LongList
    ref={list}
    width={558}
    top={326}
    bottom={8}
    columns={3}
    gap={14}
    empty="shop_empty"
    emptyIcon="crate"
  >
    <OfferCard ref={parts.field} pictureRef={parts.goldIconSprite} titleRef={parts.nameLabel}>
      <KeyButton clickEvents={[on(PackCard, 'buyBtnClick')]} />
      <BuyButton ref={parts.price} size="s" width={148} bottom={18} />
      {children}
    </OfferCard>
  </LongList>
)
