/*
 * Builds a tutorial overlay with a pointing hand and a speech bubble, both driven by
 * `GuideUITips`.
 */
import { Box, Bubble, FILL } from '#/assets/kit'
import { Hand } from '#/assets/kit/tutorial/hands'
import { Node, prefab, RichText, ref } from '@/engine'
import { GuideUITips } from '@/features/tutorial/hands/GuideUITips'

export default prefab(() => {
  // `base` is the root itself, handed to a component that sits on it. The bubble starts hidden and
  // has its anchor at the bottom edge, so longer text makes it grow upwards, away from its tail.
  const [base, hand, bubble, words] = [ref(Node), ref(Node), ref(Node), ref(RichText)]
  return (
    <Box name="TipsGuide" ref={base} {...FILL}>
      <GuideUITips BaseNode={base} Hand={hand} Tip3={bubble} tipLabel={words} />
      <Hand ref={hand} />
      <Bubble
        name="Tip3"
        ref={bubble}
        tail="down"
        rich={true}
        size={24}
        width={360}
        anchorY={0}
        textRef={words}
        active={false}
      />
    </Box>
  )
})
