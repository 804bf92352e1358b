/*
 * Lays out a titled card with a grid for items and a quiet text for when there is nothing to list.
 * NBPWidgetPropList gets the title, the grid and the text's node, so it can switch between the
 * two.
 */
import { Quiet } from '#/assets/kit'
import { Card, Cells, Heading } from '#/assets/kit/mail/cards'
import { Label, Node, prefab, ref } from '@/engine'
import { NBPWidgetPropList } from '@/features/mail/report/widgets/NBPWidgetPropList'

export default prefab(() => {
  const [title, cells, empty] = [ref(Label), ref(Node), ref(Node)]
  return (
    <Card gap={6}>
      <NBPWidgetPropList title={title} cells={cells} emptyNode={empty} />
      <Heading textRef={title} />
      <Cells ref={cells} />
      <Quiet ref={empty} text="mail_nothing" size={22} />
    </Card>
  )
})
