import { Progress, Title } from '#/assets/kit'
import { prefab } from '@/engine'

/** The life of a stack's front soldier. */
export default prefab(() => (
  <Progress name="Blood" size="s" width={88} value={1}>
    <Title name="Label" text={10000} size={18} width={110} y={13} />
  </Progress>
))
