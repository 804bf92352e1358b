export { SOUND } from './SoundManager'
export { SoundPath } from './SoundPath'
