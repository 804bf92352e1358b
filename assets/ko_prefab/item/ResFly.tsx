/*
 * Builds the flying gain: a coin that turns, a trail behind it and sparks around it. ResFlyCompent
 * holds refs to the parts and is what can move and start them. The trail is a sibling of the icon
 * and not its child, and the sparks start inactive.
 */
import { Picture } from '#/assets/kit'
import {
  Animation,
  AnimationClip,
  Color,
  MotionTrail,
  Node,
  ParticleSystem,
  picture,
  prefab,
  ref,
  Sprite,
} from '@/engine'
import { ResFlyCompent } from '@/features/hud/fly/ResFlyCompent'
import { sparks } from '../../motion/particles'

const SIZE = 54
/**
 * Six pictures at 14 frames a second make one turn in about 0.43 seconds, and the loop repeats it.
 */
const turning = AnimationClip.ofFrames(
  'turn',
  [1, 2, 3, 4, 5, 6].map(i => picture(`effect/coin_${i}`)),
  14,
  { loop: true },
)

/** What is gained, on its way to the counter. */
export default prefab(() => {
  const [icon, face, spin] = [ref(Node), ref(Sprite), ref(Animation)]
  // The particle settings spread the shared sparks first, so the duration, rate and life written
  // after them win without changing the shared object.
  const [trail, lights] = [ref(MotionTrail), ref(ParticleSystem)]
  return (
    <Node name="ResFly" width={SIZE} height={SIZE}>
      <ResFlyCompent iconNode={icon} picture={face} spin={spin} trail={trail} particle={lights} />
      <MotionTrail ref={trail} width={22} fadeTime={0.22} color={Color.fromHex('ffe27a99')} />
      <Node ref={icon} name="icon">
        <Node name="sparks" active={false}>
          <ParticleSystem ref={lights} settings={{ ...sparks, duration: -1, rate: 60, life: [0.4, 0.1] }} />
        </Node>
        <Picture ref={face} name="picture" width={SIZE} height={SIZE} trim={false}>
          <Animation ref={spin} defaultClip={turning} />
        </Picture>
      </Node>
    </Node>
  )
})
