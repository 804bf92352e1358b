import {
  Animation,
  AnimationClip,
  backOut,
  Label,
  Mask,
  Node,
  type Ref,
  RichText,
  ref,
  sineIn,
} from '@/engine'
import { HeroNotice, SystemNotice } from '@/ui/notices'
import { Box } from './Box'
import { Picture } from './pictures'
import { Body, COLORS, Snug } from './texts'

interface Bar {
  ref?: Ref<Node>
}

/** The news that cross the screen below the purses, and left of the buttons there. */
export function NewsBar({ ref: root }: Bar): Node {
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

const STARS = [-250, -150, -52, 52, 150, 250]

const enter = new AnimationClip('enter', {
  '': { scale: { 0: 0.3, 0.28: [1, backOut] }, opacity: { 0: 0, 0.12: 255 } },
  lights: { angle: { 0: 0, 6: 50 }, opacity: { 0: 0, 0.5: 200, 5.4: 200, 6: [0, sineIn] } },
  ...Object.fromEntries(
    STARS.map((_, i) => [
      `star${i}`,
      {
        scale: { 0: 0, [0.25 + i * 0.07]: 0, [0.5 + i * 0.07]: [1, backOut] },
        angle: { 0: -40, 1: [0, backOut] },
      },
    ]),
  ),
})

/** The banner for a legendary hero. */
export function HeroBanner({ ref: root }: Bar): Node {
  const banner = ref(Node)
  const text = ref(RichText)
  const motion = ref(Animation)
  return (
    <Box ref={root} name="HeroNoticeNode" top={220} width={600} height={110}>
      <HeroNotice LabText={text} BaseNode={banner} AniNode={motion} />
      <Box ref={banner} name="BaseNode" active={false}>
        <Box name="AniNode">
          <Animation ref={motion} defaultClip={enter} />
          <Picture name="lights" of="kit/rays" />
          <Picture of="kit/frame_navy" width={580} height={104} />
          {STARS.map((x, i) => (
            <Picture name={`star${i}`} of="kit/star" x={x} y={56 - Math.abs(x) * 0.04} />
          ))}
        </Box>
        <Body ref={text} name="LabText" rich={true} width={520} height={70} y={-6} size={25} color="white" />
      </Box>
    </Box>
  )
}
