/*
 * Builds a march column in the car look, with a crate.
 */
import { MarchColumn } from '#/assets/kit/world/MarchColumn'
import { prefab } from '@/engine'

export default prefab(() => <MarchColumn name="prefabWorldMarch_car" look="car" crate={true} />)
