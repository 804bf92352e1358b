import { Picture } from '#/assets/kit'
import { sparks } from '#/assets/motion/particles'
import { Animation, AnimationClip, Node, ParticleSystem, powerOut, prefab, sineIn } from '@/engine'

/** Lets the new piece out. */
const burst = new AnimationClip('A_hecheng_glow_001', {
  light: { scale: { 0: 1.15, 0.45: [1.45, powerOut(2)] }, opacity: { 0: 255, 0.45: [0, sineIn] } },
  core: { scale: { 0: 0.75, 0.25: 1 }, opacity: { 0: 255, 0.25: [0, sineIn] } },
  ring: { scale: { 0: 0.4, 0.45: [1, powerOut(2)] }, opacity: { 0: 255, 0.45: [0, sineIn] } },
  // Until the last spark has gone out.
  sparks: { x: { 0: 0, 0.9: 0 } },
})

/** The light of a merge, for an item one cell wide. */
export default prefab(() => (
  <Node name="Effect_hecheng_glow_001">
    <Animation clips={[burst]} />
    <Picture name="ring" of="effect/shock" y={-30} />
    <Picture name="light" of="effect/glow_white" />
    <Picture name="core" of="effect/glow_white" />
    <Node name="sparks">
      <ParticleSystem settings={sparks} playOnLoad={false} />
    </Node>
  </Node>
))
