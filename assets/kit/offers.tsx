import { Label, Node, Overflow, on, ref } from '@/engine'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import {
  type AnyRef,
  Box,
  type ButtonColor,
  Chip,
  type Holding,
  Picture,
  type PictureName,
  PriceButton,
  type Quality,
  Text,
  Title,
} from '.'

interface Buying extends Holding {
  color?: ButtonColor
  size?: 'l' | 'm' | 's'
  /** A text id that stands above the price. */
  text?: string
}

/** The price of an offer for money, with its crossed-out one. `ref(OfferButton)` refers to it: `button.show(offer)`. */
export function BuyButton({ children, ...button }: Buying): Node {
  const [price, oldPrice, chip] = [ref(Label), ref(Label), ref(Node)]
  return (
    <PriceButton name="buy" {...button} priceRef={price} onClick={on(OfferButton, 'buy')}>
      <OfferButton priceLabel={price} oldPriceNode={chip} oldPriceLabel={oldPrice} />
      <Chip ref={chip} textRef={oldPrice} struck={true} active={false} left={4} top={-22} scale={1.25} />
      {children}
    </PriceButton>
  )
}

interface Shown extends Holding {
  /** Grey, green, blue, violet or gold. */
  quality?: Quality
  /** Text ids and pictures, or references for the code to set them. */
  title?: string
  titleRef?: AnyRef
  picture?: PictureName
  pictureRef?: AnyRef
}

/** A pack on its rays, 172 × 236: three stand side by side. Its foot is free for a button, 148 wide at `bottom={16}`. */
export const OfferCard = ({
  quality = 3,
  title,
  titleRef,
  picture,
  pictureRef,
  children,
  ...place
}: Shown): Node => (
  <Picture name="card" {...place} of={`offers/card_${quality}`}>
    <Picture name="picture" of={picture} ref={pictureRef} width={116} height={116} y={8} />
    <Title name="title" text={title} ref={titleRef} size={23} width={150} height={44} top={14} />
    {children}
  </Picture>
)

interface Featured extends Shown {
  text?: string
  textRef?: AnyRef
}

/** A featured offer or the head of a tab, 544 × 300: words on the left, a picture on the right, a dark foot. */
export function OfferStage({ quality = 5, title, titleRef, text, textRef, ...rest }: Featured): Node {
  const { picture, pictureRef, children, ...place } = rest
  const words = { left: 28, width: 280, align: 'left' } as const
  return (
    <Picture name="stage" {...place} of={`offers/stage_${quality}`}>
      <Box x={140} y={14}>
        {(picture || pictureRef) && <Picture name="picture" of={picture} ref={pictureRef} size={220} />}
      </Box>
      <Title name="title" text={title} ref={titleRef} size={36} top={46} {...words} />
      <Text
        name="text"
        text={text}
        ref={textRef}
        size={22}
        smallest={16}
        overflow={Overflow.Shrink}
        top={98}
        height={84}
        {...words}
        width={264}
      />
      {children}
    </Picture>
  )
}
