import { Picture } from '#/assets/kit/pictures'
import { prefab } from '@/engine'

// The anchor lies in the middle of the ribbon; the glow above it falls on the alliance's land.
export default prefab(() => <Picture name="allianceLine" of="world/border" anchorY={0.15} />)
