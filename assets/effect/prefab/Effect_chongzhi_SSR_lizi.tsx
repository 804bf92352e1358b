import { glitter } from '#/assets/motion/particles'
import { Node, ParticleSystem, prefab } from '@/engine'

/** Small lights around the advertised hero. */
export default prefab(() => (
  <Node name="Effect_chongzhi_SSR_lizi">
    <ParticleSystem settings={{ ...glitter, total: 20, x: [0, 110], y: [0, 110] }} />
  </Node>
))
