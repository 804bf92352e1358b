export { VideoRewardGet } from './videos/videoReward'
export { tellVideoFailure } from './videos/watchVideo'
