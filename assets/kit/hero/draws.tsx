// Pieces of the recruitment screen's pages.
import { pulse } from '#/assets/motion/clips'
import { Animation, type Node, PriceTag } from '@/engine'
import {
  type AnyRef,
  Box,
  type Handler,
  type Holding,
  NewTag,
  type PictureName,
  PriceButton,
  Quiet,
  Timer,
} from '..'

interface Keys extends Holding {
  ticket: PictureName
  /** Text ids; or references, for code that words the buttons. */
  texts?: [one: string, ten: string]
  textRefs?: [one: AnyRef, ten: AnyRef]
  /** Refers to the tag that marks a free single draw. It hangs on the right: above the left the tickets are counted. */
  freeRef?: AnyRef
  onOne: Handler
  onTen: Handler
}

/** The buttons for one draw and for ten. */
export function DrawButtons({
  ticket,
  texts = ['', ''],
  textRefs,
  freeRef,
  onOne,
  onTen,
  ...place
}: Keys): Node {
  const key = { icon: ticket, width: 254 }
  return (
    <Box name="draws" {...place} width={520} height={78}>
      <PriceButton name="one" ref={textRefs?.[0]} text={texts[0]} price={1} {...key} left={0} onClick={onOne}>
        {freeRef && (
          <Box name="free" ref={freeRef} x={100} y={40}>
            <PriceTag />
            <Animation defaultClip={pulse('free')} playOnLoad={true} />
            <NewTag text="hero_free" x={0} angle={-10} scale={1.05} />
          </Box>
        )}
      </PriceButton>
      <PriceButton
        name="ten"
        ref={textRefs?.[1]}
        text={texts[1]}
        price={10}
        {...key}
        right={0}
        onClick={onTen}
      />
    </Box>
  )
}

/** The wait for the next free draw. */
export const FreeIn = ({ timeRef, ...place }: Holding & { timeRef: AnyRef }): Node => (
  <Box name="freeIn" {...place}>
    <Quiet text="101153" width={130} x={-76} align="right" />
    <Timer textRef={timeRef} />
  </Box>
)
