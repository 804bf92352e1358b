/*
 * Wraps the shared march preview as a prefab, with the look "army".
 */
import { MarchPreview } from '#/assets/kit/looks/march'
import { prefab } from '@/engine'

export default prefab(() => <MarchPreview look="army" />)
