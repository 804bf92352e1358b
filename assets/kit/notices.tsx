/*
 * Lays out a strip of running news and hands its label and its plate to `SystemNotice`. That
 * component stands on the outer box, because the plate starts inactive.
 */
import { Label, Mask, Node, type Ref, ref } from '@/engine'
import { SystemNotice } from '@/ui/notices'
import { Box } from './Box'
import { Picture } from './pictures'
import { COLORS, Snug } from './texts'

interface Bar {
  ref?: Ref<Node>
}

/** The news that cross the screen below the purses, and left of the buttons there. */
export function NewsBar({ ref: root }: Bar): Node {
  // The plate, 500 wide; its mask leaves 500 − 46 − 20 = 434 for the text.
  const strip = ref(Node)
  const text = ref(Label)
  return (
    <Box ref={root} name="NoticeNode" top={150} width={600} height={46}>
      <SystemNotice LabText={text} BaseNode={strip} />
      <Picture ref={strip} name="BaseNode" of="kit/marquee" width={500} x={-52} active={false}>
        <Box name="Mask" left={46} right={20} top={0} bottom={0}>
          <Mask />
          <Snug ref={text} name="LabText" size={21} width={0} anchorX={0} color={COLORS.news} />
        </Box>
      </Picture>
    </Box>
  )
}
