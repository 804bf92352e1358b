/*
 * Plays the bombing scene: a countdown from 3 to 1 under a flashing alarm, a falling bomb, then
 * flash, shock wave and smoke. One clip drives it all and starts on load, and
 * NewGuideEffectBoomPanel gets the Animation through a ref. The clip's tracks are keyed by the
 * names of the child nodes, so a name must change in both places. Everything after the countdown
 * is timed from BLAST_AT.
 */
import { Box, FILL, Picture, Text } from '#/assets/kit'
import { Animation, AnimationClip, BlockInput, backOut, Color, powerOut, prefab, quadIn, ref } from '@/engine'
import { BLAST_AT, NewGuideEffectBoomPanel } from '@/features/tutorial/story/NewGuideEffectBoomPanel'

const COUNT = ['3', '2', '1']
const BEAT = 0.85
/**
 * Three digits of 0.85 seconds each put the end of the countdown at 2.55.
 */
const FALLS = COUNT.length * BEAT
/** The backdrop goes at this moment, hidden by the smoke. */
const ENDS = BLAST_AT + 1.2
const GROUND = 40
const SCREEN = { width: 1400, height: 1800 }
const [ALARM, RUST] = [Color.fromHex('f0502f'), Color.fromHex('ffd2a8')]
const PUFFS = [
  [-230, 330],
  [210, 350],
  [0, 230],
  [-250, 40],
  [250, 60],
  [-110, -150],
  [150, -170],
  [0, 30],
] as const

/**
 * The key 0.01 seconds before the blast holds the value at zero. Without it the opacity would
 * climb slowly from the start of the clip.
 */
const fromBlast = (peak: number, seconds: number) => ({
  0: 0,
  [BLAST_AT - 0.01]: 0,
  [BLAST_AT]: peak,
  [BLAST_AT + seconds]: [0, quadIn] as const,
})
const swell = (to: number, seconds: number) => ({
  0: 0,
  [BLAST_AT]: 0,
  [BLAST_AT + seconds]: [to, powerOut(2)] as const,
})
/**
 * Digit "2" starts at 0.85, is full size by 1.1, holds until 1.6 and is gone at 1.7, just as "1"
 * begins.
 */
const digit = (from: number) => ({
  scale: { 0: 0, [from]: 0, [from + 0.25]: [1, backOut] as const, [from + BEAT - 0.1]: 1, [from + BEAT]: 0 },
})

/**
 * The alarm changes every half beat between 0 and 80 and ends dark at 2.55. The bomb waits above
 * the screen until 2.35, so BLAST_AT must come later than that. The last puff takes 0.6 + 0.08 * 7
 * = 1.16 seconds to swell, just inside the 1.2 seconds before ENDS.
 */
const bombing = new AnimationClip('bomb', {
  alarm: { opacity: Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(i => [(i * BEAT) / 2, (i % 2) * 80])) },
  mark: { angle: { 0: 0, [FALLS]: 14 }, opacity: { 0: 0, 0.2: 255, [BLAST_AT - 0.01]: 255, [BLAST_AT]: 0 } },
  ...Object.fromEntries(COUNT.map((text, i) => [`count${text}`, digit(i * BEAT)])),
  bomb: {
    y: { 0: 1100, [FALLS - 0.2]: 1100, [BLAST_AT]: [GROUND, quadIn] },
    opacity: { 0: 255, [BLAST_AT - 0.01]: 255, [BLAST_AT]: 0 },
  },
  ...Object.fromEntries(
    PUFFS.map((_, i) => [
      `puff${i}`,
      { scale: swell(1, 0.6 + 0.08 * i), angle: { 0: 50 * i, [BLAST_AT]: 50 * i, [ENDS]: 50 * i + 25 } },
    ]),
  ),
  wave: { scale: swell(7, 0.7), opacity: fromBlast(255, 0.7) },
  blast: { scale: swell(5, 0.35), opacity: fromBlast(255, 0.8) },
  flash: { opacity: fromBlast(230, ENDS - BLAST_AT) },
})

export default prefab(() => {
  const motion = ref(Animation)
  return (
    <Box name="NewGuideEffectBoomPanel" {...FILL}>
      <NewGuideEffectBoomPanel bombAni={motion} />
      <Box name="effect" {...SCREEN}>
        <BlockInput />
        <Animation ref={motion} defaultClip={bombing} playOnLoad={true} />
        <Picture name="alarm" of="kit/white" tint={ALARM} {...SCREEN} opacity={0} />
        <Picture name="mark" of="effect/target" tint={ALARM} y={GROUND} scale={2.4} opacity={0} />
        {COUNT.map(text => (
          <Text name={`count${text}`} text={text} size={200} width={300} height={280} y={380} scale={0} />
        ))}
        <Picture name="bomb" of="effect/bomb" size={220} y={1100} />
        {PUFFS.map(([x, y], i) => (
          <Picture
            name={`puff${i}`}
            of="story/smoke"
            tint={RUST}
            size={440 + 40 * (i % 4)}
            x={x}
            y={y}
            angle={50 * i}
            scale={0}
          />
        ))}
        <Picture name="wave" of="effect/shock" y={GROUND} opacity={0} />
        <Picture name="blast" of="effect/boom_2" y={GROUND} opacity={0} />
        <Picture name="flash" of="kit/white" {...SCREEN} opacity={0} />
      </Box>
    </Box>
  )
})
