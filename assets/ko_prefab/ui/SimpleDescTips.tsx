/*
 * Builds a small text bubble that `SimpleDescTips` fills and places, with a `CloseTip` whose click
 * closes it through `onCloseClick`.
 */
import { Body, Box, CloseTip, FILL, Picture } from '#/assets/kit'
import { Label, Layout, LayoutType, Node, on, prefab, ref } from '@/engine'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'

const WIDTH = 268

export default prefab(() => {
  const words = ref(Label)
  // The bubble hangs from its top edge (`anchorY` 1), so it grows downwards when the layout fits
  // its height to the text. The text is 268 - 40 = 228 wide, leaving 20 at each side.
  const [bubble, ground] = [ref(Node), ref(Node)]
  return (
    <Box name="SimpleDescTips" width={WIDTH}>
      <SimpleDescTips LabContent={words} bubble={bubble} ground={ground} />
      <CloseTip onClick={on(SimpleDescTips, 'onCloseClick')} />
      <Box ref={bubble} name="bubble" anchorY={1} y={-20} width={WIDTH}>
        <Layout type={LayoutType.Vertical} paddingTop={14} paddingBottom={16} fitHeight={true} />
        <Picture ref={ground} of="kit/bubble_up" {...FILL} />
        <Body ref={words} width={WIDTH - 40} align="left" anchorX={0.5} />
      </Box>
    </Box>
  )
})
