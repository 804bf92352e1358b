/*
 * Plays the looping cloud of a fight between armies: a dust cloud that swells and rocks while
 * three puffs burst around it in turn. The animation starts on load and finds its targets by name,
 * so the tracks of the clip and the pictures below must keep the same names.
 */
import { Picture } from '#/assets/kit'
import { Animation, AnimationClip, Node, powerOut, prefab, sineIn, type Track } from '@/engine'
import { WorldMarchBattleEffectComponent } from '@/features/world/armies/WorldMarchBattleEffectComponent'

const ROUND = 0.6

/** A puff that swells and fades once in a round, from the given second on. */
const puff = (from: number): Track => ({
  scale: { 0: 0.5, [from]: 0.5, [from + 0.3]: [1.25, powerOut(2)], [ROUND]: 1.25 },
  opacity: { 0: 0, [from]: 0, [from + 0.04]: 255, [from + 0.3]: [0, sineIn], [ROUND]: 0 },
})

/**
 * The puffs start at 0.01, 0.15 and 0.29 and last 0.3 each, so the last ends at 0.59, just inside
 * the round of 0.6. A start of 0.3 or later would put its end on or past the closing key. The
 * cloud ends on the scale and angle it began with, and the puffs are invisible at both ends, so
 * the loop shows no jump.
 */
const scuffle = new AnimationClip(
  'scuffle',
  {
    cloud: {
      scale: { 0: 1.7, 0.15: 1.95, 0.3: 1.7, 0.45: 1.9, [ROUND]: 1.7 },
      angle: { 0: -8, 0.3: 8, [ROUND]: -8 },
    },
    left: puff(0.01),
    right: puff(0.15),
    top: puff(0.29),
  },
  { loop: true },
)

export default prefab(() => (
  <Node name="prefabWorldMarchBattleEffect">
    <WorldMarchBattleEffectComponent />
    <Animation clips={[scuffle]} defaultClip={scuffle} playOnLoad={true} />
    <Picture name="cloud" of="effect/dust" y={16} />
    <Picture name="left" of="effect/boom_2" size={110} x={-34} y={10} />
    <Picture name="right" of="effect/boom_1" size={120} x={36} y={4} />
    <Picture name="top" of="effect/boom_2" size={90} x={6} y={46} />
  </Node>
))
