import { Body, Box, Picture } from '#/assets/kit'
import { Animation, AnimationClip, backOut, Node, prefab, RichText, ref, sineIn } from '@/engine'
import { HeroNotice } from '@/features/heroes/notices/HeroNotice'

const STARS = [-250, -150, -52, 52, 150, 250]

/**
 * Tracks find their nodes by name, so 'lights' and the star names must match the pictures below.
 * The stars pop up one after another: star 0 grows from 0.25 to 0.5 and star 5 from 0.6 to 0.85.
 * The rays fade out between 5.4 and 6, which ends the clip.
 */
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
export default prefab(() => {
  // Starts inactive, while HeroNotice sits outside it on the outer box and so stays active to show
  // it. The text is beside the animated box and not in it, so the motion leaves it alone.
  const banner = ref(Node)
  const text = ref(RichText)
  const motion = ref(Animation)
  return (
    <Box name="HeroNoticeNode" top={170} width={600} height={110}>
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
})
