export { audio, installSpeaker } from './audio'
export type { Samples } from './Samples'
export type { Speaker } from './Speaker'
