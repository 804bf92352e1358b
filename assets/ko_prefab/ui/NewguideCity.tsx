/*
 * Shows the city picture, blocks input on it and prepares the shake that goes with the bombing.
 * The shake is timed from the same BLAST_AT as the explosion, so both clips must start together to
 * match.
 */
import { Box, FILL, Picture } from '#/assets/kit'
import { Animation, AnimationClip, BlockInput, prefab, ref } from '@/engine'
import { BLAST_AT } from '@/features/tutorial/story/NewGuideEffectBoomPanel'
import { NewguideCity } from '@/features/tutorial/story/NewguideCity'

/** Still through the countdown, then a shake that dies away. */
const shake = (reach: number) => ({
  0: 0,
  ...Object.fromEntries(
    Array.from({ length: 12 }, (_, i) => [BLAST_AT + 0.06 * i, i && reach * (-1) ** i * (1 - i / 11)]),
  ),
})

/**
 * With a reach of 26, x goes to about -23.6, then 21.3, and is back at 0 after 0.66 seconds.
 */
export default prefab(() => {
  const motion = ref(Animation)
  return (
    <Box name="NewguideCity" {...FILL}>
      <NewguideCity flyAni={motion} />
      <Picture name="city" of="story/city">
        <BlockInput />
        <Animation
          ref={motion}
          clips={[new AnimationClip('effect_xinshouyindao_zhenpin', { '': { x: shake(26), y: shake(-16) } })]}
        />
      </Picture>
    </Box>
  )
})
