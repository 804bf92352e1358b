/*
 * Exports the shared wake for `dust`, with 46 against the foam's 64.
 */
import { wake } from '#/assets/kit/battle/effects'

export default wake('dust', 46)
