/*
 * Builds a title banner 380 wide and hands it no animation.
 */
import { TitleBanner } from '#/assets/kit/banner'
import { prefab } from '@/engine'

export default prefab(() => <TitleBanner width={380} />)
