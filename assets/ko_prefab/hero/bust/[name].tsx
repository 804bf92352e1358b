import { Picture } from '#/assets/kit'
import { Animation, AnimationClip, Node, prefab } from '@/engine'

const breath = { picture: { y: { 0: -6, 1.6: 0, 3.2: -6 } } }
const breathe = new AnimationClip('breathe', breath, { loop: true })
/** The hero offers play these two in turn: one breath, and a gesture that peaks after a second. */
const idle = new AnimationClip('idle', breath)
const gesture = new AnimationClip('button', {
  picture: { scale: { 0: 1, 0.8: 0.95, 1: 1.08, 1.6: 1 }, angle: { 0: 0, 0.8: 3, 1: -2, 1.6: 0 } },
})

/** A hero's head and shoulders, 460 × 520 around its middle, by the column "hero_tachie". */
export default (name: string) =>
  prefab(() => (
    <Node name={name}>
      <Animation clips={[breathe, idle, gesture]} defaultClip={breathe} playOnLoad={true} />
      <Picture name="picture" of={`hero/${name}`} />
    </Node>
  ))
