import { Label, Node, ref } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { type AnyRef, Body, Chip, type Handler, Line, Picture, type PictureName, PriceButton, Snug } from '.'
import { Thing } from './things'

/** Where the price stands, for a cell that puts something else there. */
export const PRICE_Y = -70
/** Where a `Discount` hangs on the picture. */
export const GOOD_CORNER = { x: 60, y: 52, scale: 0.6 }
/** Captions move what is above them up, and the price down. */
const CAPTIONS = 12

interface Good {
  /** The references of the cell's component. */
  parts: ReturnType<typeof goodParts>
  currency: PictureName
  currencyRef?: AnyRef
  /** The price button, for a cell that hides it. */
  buttonRef?: AnyRef
  /** Makes the handler of a tap on the cell or its price. */
  buy: () => Handler
  /** Two text ids that say above the price what it is for. */
  captions?: readonly [string, string]
  children: unknown
}

/** A good on a shop's shelf: its picture, name and price, and how many are left. */
export function GoodCell({ parts, currency, buy, captions, children, ...refs }: Good): Node {
  const apart = captions ? CAPTIONS : 0
  return (
    <Picture name="good" of="kit/row" width={170} height={206 + 2 * apart}>
      <KeyButton clickEvents={[buy()]} />
      <Thing ref={parts.propItem} width={82} y={38 + apart} />
      <Body
        ref={parts.nameLabel}
        color="name"
        size={19}
        smallest={14}
        width={156}
        height={40}
        y={apart - 25}
      />
      {captions && (
        <Line gap={5} y={PRICE_Y + 25}>
          {captions.map(text => (
            <Snug text={text} color="quiet" size={17} width={76} />
          ))}
        </Line>
      )}
      <PriceButton
        ref={refs.buttonRef}
        size="s"
        width={146}
        y={PRICE_Y - apart}
        icon={currency}
        iconRef={refs.currencyRef}
        priceRef={parts.priceLabel}
        onClick={buy()}
      />
      <Chip
        ref={parts.canBuyCountNode}
        textRef={parts.canBuyCountLabel}
        top={-4}
        right={-2}
        width={150}
        active={false}
      />
      {children}
    </Picture>
  )
}

export const goodParts = () => ({
  propItem: ref(PropItem),
  nameLabel: ref(Label),
  priceLabel: ref(Label),
  canBuyCountNode: ref(Node),
  canBuyCountLabel: ref(Label),
})
