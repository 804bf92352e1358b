import { Progress, Title } from '#/assets/kit'
import { prefab } from '@/engine'

/** The life of a stack's front soldier. */
export default prefab(() => (
  <Progress name="Blood" size="s" width={88} value={1}>
    <Title name="Label" text={10000} size={21} width={120} y={14} />
  </Progress>
))
