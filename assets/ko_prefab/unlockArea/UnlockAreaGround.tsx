import { Picture } from '#/assets/kit'
import { prefab } from '@/engine'

/** The shade of a wood whose trees stand one by one. */
export default prefab(() => <Picture name="UnlockAreaGround" of="home/locked_ground" />)
