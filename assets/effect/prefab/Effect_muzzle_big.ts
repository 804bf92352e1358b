/*
 * Exports the shared muzzle effect, made with a size argument of 1.
 */
import { muzzle } from '#/assets/kit/battle/effects'

export default muzzle(1)
