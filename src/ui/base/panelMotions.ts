import {
  type Action,
  backIn,
  delay,
  fadeIn,
  fadeOut,
  type Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
} from '@/engine'
import { OpenAnime } from '../panels'

/** Seconds. */
interface Pace {
  grow: number
  fadeIn: number
  /** Omitted for a panel that closes without an animation. */
  shrink?: number
}

const SETTLE = 0.05
const REST = 0.05
const PACES: Partial<Record<OpenAnime, Pace>> = {
  [OpenAnime.Grow]: { grow: 0.15, fadeIn: 0.1, shrink: 0.2 },
  [OpenAnime.GrowOnly]: { grow: 0.15, fadeIn: 0.1 },
  [OpenAnime.GrowFast]: { grow: 0.1, fadeIn: 0.13, shrink: 0.1 },
}

/** Scales the panel up, beyond a phone's size, and then to its own; runs `next` after it. Returns false if the animation type has no such motion. */
export function grow(panel: Node, anime: OpenAnime, size: number, next: Action): boolean {
  const pace = PACES[anime]
  if (!pace) return false
  panel.opacity = 0
  panel.scale = 0.5
  const swing = sequence(scaleTo(pace.grow, 1.1), scaleTo(SETTLE, size))
  runAction(panel, sequence(parallel(swing, fadeIn(pace.fadeIn)), next))
  return true
}

/** Scales the panel down, then runs `next`. Returns false if the animation type has no such motion. */
export function shrink(panel: Node, anime: OpenAnime, next: Action): boolean {
  const seconds = PACES[anime]?.shrink
  if (!seconds) return false
  const away = parallel(scaleTo(seconds, 0.1).easing(backIn), fadeOut(seconds))
  runAction(panel, sequence(away, delay(REST), next))
  return true
}
