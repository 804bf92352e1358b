/*
 * Exports the shared projectile effect for `star`, with its second argument on.
 */
import { projectile } from '#/assets/kit/battle/effects'

export default projectile('star', true)
