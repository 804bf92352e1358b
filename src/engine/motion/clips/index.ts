export { Animation } from './Animation'
export { AnimationClip, type Track } from './AnimationClip'
