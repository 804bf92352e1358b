export { GuideData } from './GuideData'
