import { Label, Node, ref } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { type AnyRef, Body, Chip, type Handler, Picture, type PictureName, PriceButton } from '.'
import { Thing } from './things'

/** Where the price stands, for a cell that puts something else there. */
export const PRICE_Y = -70

interface Good {
  /** The references of the cell's component. */
  parts: ReturnType<typeof goodParts>
  currency: PictureName
  currencyRef?: AnyRef
  /** The price button, for a cell that hides it. */
  buttonRef?: AnyRef
  /** Makes the handler of a tap on the cell or its price. */
  buy: () => Handler
  children: unknown
}

/** A good on a shop's shelf: its picture, name and price, and how many are left. */
export const GoodCell = ({ parts, currency, currencyRef, buttonRef, buy, children }: Good): Node => (
  <Picture name="good" of="kit/row" width={170} height={206}>
    <KeyButton clickEvents={[buy()]} />
    <Thing ref={parts.propItem} width={82} y={38} />
    <Body ref={parts.nameLabel} color="name" size={19} smallest={14} width={156} height={40} y={-25} />
    <PriceButton
      ref={buttonRef}
      size="s"
      color="yellow"
      width={146}
      y={PRICE_Y}
      icon={currency}
      iconRef={currencyRef}
      priceRef={parts.priceLabel}
      onClick={buy()}
    />
    <Chip ref={parts.canBuyCountNode} textRef={parts.canBuyCountLabel} top={-4} right={-2} width={150} />
    {children}
  </Picture>
)

export const goodParts = () => ({
  propItem: ref(PropItem),
  nameLabel: ref(Label),
  priceLabel: ref(Label),
  canBuyCountNode: ref(Node),
  canBuyCountLabel: ref(Label),
})
