/*
 * Sets up the main events hub by giving the shared Hub its name, title and icon.
 */
import { Hub } from '#/assets/kit/activities/hub'
import { prefab } from '@/engine'

export default prefab(() => <Hub name="prefabActivity" title="main_events" icon="trophy" />)
