import { Picture } from '#/assets/kit'
import { prefab } from '@/engine'

/** Deeper water than the player's own. */
export default prefab(() => <Picture name="UnlockAreaWater" of="home/locked_sea" />)
