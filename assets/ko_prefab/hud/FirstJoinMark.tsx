import { Picture } from '#/assets/kit'
import { prefab } from '@/engine'

/** A first alliance brings a gift. */
export default prefab(() => <Picture of="gift" size={34} x={-34} y={30} />)
