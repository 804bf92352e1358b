/*
 * Builds a title banner 470 wide with a pop clip that plays on load; one ref hands that animation
 * to the banner.
 */
import { TitleBanner } from '#/assets/kit/banner'
import { pop } from '#/assets/motion/clips'
import { Animation, prefab, ref } from '@/engine'

const appear = pop('A_gongxihuode_touxian')

export default prefab(() => {
  const anim = ref(Animation)
  return (
    <TitleBanner width={470} anim={anim}>
      <Animation ref={anim} defaultClip={appear} playOnLoad={true} />
    </TitleBanner>
  )
})
