/*
 * Exports the shared outcome banner in red, made with `101094`.
 */
import { outcomeBanner } from '#/assets/kit/outcomeBanner'

export default outcomeBanner('101094', 'red')
