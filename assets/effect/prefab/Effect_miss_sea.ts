import { debris, effect, frames } from '#/assets/kit/battle/effects'

/** A shot that went into the water. */
export default effect(
  () => [frames('splash', 3, { y: 20, scale: 1.3, time: 0.36 }), debris('drop', 6, { spin: 0, rotation: 0 })],
  { upright: true },
)
