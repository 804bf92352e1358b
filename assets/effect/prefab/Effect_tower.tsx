import { Picture } from '#/assets/kit'
import { prefab } from '@/engine'

/** The tower as panels show it. */
export default prefab(() => <Picture name="Effect_tower" of="image/throne/tower" size={130} />)
