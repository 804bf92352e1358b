import { AudioClip } from '@/engine'
import { renderAside } from './aside'
import type { Score } from './score'

/** Describes a sound of the game; nothing is rendered before it is to be heard. */
export const sound = (score: Score): AudioClip => new AudioClip('', '', () => renderAside(score))
