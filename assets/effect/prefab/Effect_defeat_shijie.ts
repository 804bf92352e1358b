/*
 * Exports the shared outcome banner in blue, made with `101095`.
 */
import { outcomeBanner } from '#/assets/kit/outcomeBanner'

export default outcomeBanner('101095', 'blue')
