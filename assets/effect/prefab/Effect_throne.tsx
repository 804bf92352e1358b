import { Picture } from '#/assets/kit'
import { prefab } from '@/engine'

/** The throne as panels show it. */
export default prefab(() => <Picture name="Effect_throne" of="image/throne/throne" size={130} />)
