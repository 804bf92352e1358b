import { tap } from '#/assets/motion/clips'
import {
  Animation,
  AnimationClip,
  Mask,
  Node,
  picture,
  powerOut,
  ref,
  SizeMode,
  Sprite,
  SpriteType,
} from '@/engine'
import { GuideTips } from '@/features/tutorial/hands/GuideTips'
import { type AnyRef, Box, type Place } from '../Box'
import { Picture } from '../pictures'

/** Where the fingertip is in the hand's picture. */
const TIP = { anchorX: 0.35, anchorY: 0.86 }

const ripple = new AnimationClip(
  'ripple',
  { '': { scale: { 0: 0.15, 0.3: 0.15, 0.9: [0.7, powerOut(2)] }, opacity: { 0: 0, 0.3: 255, 0.9: 0 } } },
  { loop: true },
)

/** Pixels from the foot of a mark over a building, where its origin lies, to where a tap is sure to hit it. */
const ABOVE_FOOT = 36

interface HandParts {
  motion?: AnyRef
  ring?: AnyRef
  /** How far above its node's origin the hand taps. */
  above?: number
}

export const Hand = ({ motion, ring, above = 0, ...place }: Place & HandParts): Node => (
  <Box name="Hand" active={false} height={2 * above} anchorY={0} {...place}>
    <Picture name="ring" ref={ring} of="effect/ring" y={above}>
      <Animation defaultClip={ripple} playOnLoad={true} />
    </Picture>
    <Box y={above}>
      <Picture name="finger" ref={motion} of="effect/hand" {...TIP}>
        <Animation clips={[tap('A_zhiyin_shou')]} defaultClip={tap('A_zhiyin_shou')} playOnLoad={true} />
      </Picture>
    </Box>
  </Box>
)

/** The island's hand, with the strip of arrows that it shows along a drag. */
export function MapHand(): Node {
  const [base, hand, ring, strip, arrows] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const motion = ref(Animation)
  return (
    <Node ref={base} name="TipsGuide">
      <GuideTips
        BaseNode={base}
        Hand={hand}
        Hand1Animation={motion}
        HandEffect={ring}
        pathNode={strip}
        pathSprNode={arrows}
      />
      <Node ref={strip} name="path" anchorX={0} height={32} active={false}>
        <Mask />
        <Node ref={arrows} name="arrows" anchorX={0} height={32}>
          <Sprite spriteFrame={picture('story/arrows')} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
        </Node>
      </Node>
      <Hand ref={hand} motion={motion} ring={ring} above={ABOVE_FOOT} />
    </Node>
  )
}

/** Bobs in the corner of words that wait for a tap. */
export const TapMark = (place: Place): Node => (
  <Box name="tapMark" width={32} height={32} {...place}>
    <Picture of="home/arrow" angle={180}>
      <Animation
        defaultClip={new AnimationClip('bob', { '': { y: { 0: 4, 0.4: -4, 0.8: 4 } } }, { loop: true })}
        playOnLoad={true}
      />
    </Picture>
  </Box>
)
