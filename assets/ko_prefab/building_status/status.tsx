import { standing } from '#/assets/kit/home/standing'
import { Animation, AnimationClip, Node, ParticleSystem, picture, prefab } from '@/engine'
import { BuildingAnime } from '@/features/home/widgets/BuildingAnime'
import { dust } from '../../motion/particles'

const stages = [1, 2, 3].map(stage => `image/building/building_site_${stage}`)
const site = standing(stages[0]!)
// Made with the module, so that its pictures have come before the player's first building.
const growing = AnimationClip.ofFrames('jianzhujianzao', stages.map(picture), 3.5)

/** A building site that grows for a moment. */
export default prefab(() => {
  const figure = site.instantiate()
  figure.name = 'jianzhujianzao'
  figure.addComponent(Object.assign(new Animation(), { defaultClip: growing }))
  return (
    <Node name="status">
      <BuildingAnime />
      {figure}
      <ParticleSystem settings={dust} />
    </Node>
  )
})
