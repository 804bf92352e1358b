/*
 * Makes the ThroneCity prefab with the shared throneBuilding helper.
 */
import { throneBuilding } from '#/assets/kit/world/throne'

export default throneBuilding('ThroneCity', 'world/throne', 3)
