/*
 * Builds the full-screen overlay that points a finger at something to tap. `TaskGuide` sits on the
 * root and drives the `FingerView` below it, which gets refs to two hand pictures, a ring, an
 * arrow and an input-blocking mask. The mask and `BaseNode` are siblings that both start hidden,
 * so either can be shown without the other.
 */
import { Box, FILL, Picture } from '#/assets/kit'
import { pulse, tap } from '#/assets/motion/clips'
import { Animation, BlockInput, Node, prefab, type Ref, ref } from '@/engine'
import { FingerView } from '@/features/tutorial/finger/FingerView'
import { TaskGuide } from '@/features/tutorial/finger/TaskGuide'

/** Where the fingertip lies in the picture. */
const TIP = { anchorX: 0.34, anchorY: 0.85 }

/**
 * The hand is split in two nodes: the outer box is the one others position, and the inner picture
 * plays the tap clip, so the animation does not disturb the placement. Anchoring the picture at
 * `TIP` puts the fingertip, not the picture's centre, on the origin of the outer box.
 */
const Hand = ({
  name,
  of,
  at,
}: {
  name: string
  of: 'effect/hand' | 'effect/hand_pressed'
  at: Ref<Node>
}) => (
  <Box name={name} ref={at}>
    <Picture of={of} {...TIP}>
      <Animation defaultClip={tap('tap')} playOnLoad={true} />
    </Picture>
  </Box>
)

export default prefab(() => {
  const view = ref(FingerView)
  // Hiding `base` hides both hands and everything under `tip` together, since they are all its
  // children.
  const [base, hand, hand2, tip] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [arrow, ring, click, mask] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="TaskGuide" {...FILL}>
      <TaskGuide view={view} />
      <Box name="view" ref={view} {...FILL}>
        <FingerView
          BaseNode={base}
          Hand={hand}
          Hand2={hand2}
          tip={tip}
          arrowNode={arrow}
          circelNode={ring}
          handClick={click}
          mask={mask}
        />
        <Box name="mask" ref={mask} {...FILL} active={false}>
          <BlockInput />
        </Box>
        <Box name="BaseNode" ref={base} active={false}>
          <Box name="tip" ref={tip}>
            <Picture name="ring" ref={ring} of="effect/target" size={130}>
              <Animation defaultClip={pulse('ring')} playOnLoad={true} />
            </Picture>
            <Picture name="arrow" ref={arrow} of="effect/spark" size={90} />
            <Box name="handClick" ref={click} active={false} />
          </Box>
          <Hand name="Hand" at={hand} of="effect/hand" />
          <Hand name="Hand2" at={hand2} of="effect/hand_pressed" />
        </Box>
      </Box>
    </Box>
  )
})
