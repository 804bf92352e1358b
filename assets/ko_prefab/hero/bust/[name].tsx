import { Picture } from '#/assets/kit'
import { Animation, AnimationClip, Node, prefab } from '@/engine'

const breathe = new AnimationClip('breathe', { picture: { y: { 0: -6, 1.6: 0, 3.2: -6 } } }, { loop: true })

/** A hero's head and shoulders, 460 × 520 around its middle, by the column "hero_tachie". */
export default (name: string) =>
  prefab(() => (
    <Node name={name}>
      <Animation defaultClip={breathe} playOnLoad={true} />
      <Picture name="picture" of={`hero/${name}`} />
    </Node>
  ))
