/*
 * Swells a white glow and lets it fade, with sparks above it. The clip finds the picture by its
 * name, `light`; the sparks do not play on load, so something else has to start them.
 */
import { Picture } from '#/assets/kit'
import { sparks } from '#/assets/motion/particles'
import { Animation, AnimationClip, Node, ParticleSystem, powerOut, prefab, sineIn } from '@/engine'

const burst = new AnimationClip('burst', {
  light: { scale: { 0: 0.5, 0.5: [1.3, powerOut(2)] }, opacity: { 0: 0, 0.1: 255, 0.9: [0, sineIn] } },
})

/** A flash behind the advertised hero, at each of his gestures. */
export default prefab(() => (
  <Node name="Effect_chongzhi_SSR02">
    <Animation defaultClip={burst} />
    <Picture name="light" of="effect/glow_white" size={260} />
    <Node name="sparks" y={60}>
      <ParticleSystem settings={sparks} playOnLoad={false} />
    </Node>
  </Node>
))
