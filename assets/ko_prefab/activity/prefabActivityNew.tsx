import { Hub } from '#/assets/kit/activities/hub'
import { prefab } from '@/engine'

export default prefab(() => (
  <Hub name="prefabActivityNew" title="festivalActivities" icon="lantern" color="violet" />
))
