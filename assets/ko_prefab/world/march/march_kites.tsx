/*
 * Builds a march column in the kites look, without a crate.
 */
import { MarchColumn } from '#/assets/kit/world/MarchColumn'
import { prefab } from '@/engine'

export default prefab(() => <MarchColumn name="march_kites" look="kites" />)
