import { Quiet } from '#/assets/kit'
import { Card, Heading } from '#/assets/kit/mail/cards'
import { prefab } from '@/engine'

/** A frame with fixed texts only: reports carry no attributes to list in it. */
export default prefab(() => (
  <Card>
    <Heading text="mbp_d_019" />
    <Quiet text="mbp_d_027" />
  </Card>
))
