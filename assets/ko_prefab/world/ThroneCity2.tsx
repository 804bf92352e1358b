/*
 * Makes the ThroneCity2 prefab with the shared throneBuilding helper.
 */
import { throneBuilding } from '#/assets/kit/world/throne'

export default throneBuilding('ThroneCity2', 'world/tower', 2)
