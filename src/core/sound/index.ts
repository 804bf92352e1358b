export { SOUND, SoundManager } from './SoundManager'
export { SoundPath } from './SoundPath'
