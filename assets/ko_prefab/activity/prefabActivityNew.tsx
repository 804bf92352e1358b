/*
 * Wraps the hub's content and passes the hub it supplies on to FestivalHub.
 */
import { HubContent } from '#/assets/kit/activities/hub'
import { prefab } from '@/engine'
import { FestivalHub } from '@/features/activities/hub/FestivalHub'

export default prefab(() => (
  <HubContent name="prefabActivityNew">{hub => <FestivalHub hub={hub} />}</HubContent>
))
