/*
 * Builds a one-line tip with a star between two texts, in a box whose animation starts on load.
 * The plate widens with its words, plus 28 on either side. The component gets the animated box and
 * the two platform texts.
 */
import { Box, Line, Picture, Snug } from '#/assets/kit'
import { pulse } from '#/assets/motion/clips'
import { Animation, Layout, Node, prefab, ref } from '@/engine'
import { MiniProTipComponent } from '@/ui/widgets/MiniProTipComponent'

/** Just below the upper edge of the shortest screen. The component moves it up on taller ones. */
const TOP_EDGE = 548

export default prefab(() => {
  // Both platform texts stand in the same line and start active, so picking the right one is left
  // to the component.
  const [tips, android, ios] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="prefabMiniProTip">
      <MiniProTipComponent animNode={tips} androidNode={android} iosNode={ios} />
      <Box ref={tips} name="tips" y={TOP_EDGE}>
        <Animation defaultClip={pulse('tips')} playOnLoad={true} />
        <Picture of="kit/toast" height={38}>
          <Layout paddingLeft={28} paddingRight={28} fitWidth={true} />
          <Line gap={6}>
            <Snug name="desc_dian" text="favorite_tip_tap" size={20} />
            <Picture of="kit/star_small" size={26} />
            <Snug ref={ios} name="desc_iOS" text="favorite_tip_ios" size={20} />
            <Snug ref={android} name="desc_android" text="favorite_tip_android" size={20} />
          </Line>
        </Picture>
      </Box>
    </Box>
  )
})
