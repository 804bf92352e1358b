export { tellVideoFailure } from './videos/watchVideo'
