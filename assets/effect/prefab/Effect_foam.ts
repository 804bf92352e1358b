/*
 * Exports the shared wake for `foam`, with 64 against the dust's 46.
 */
import { wake } from '#/assets/kit/battle/effects'

export default wake('foam', 64)
