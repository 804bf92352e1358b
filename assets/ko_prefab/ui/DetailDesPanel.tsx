/*
 * Shows an item's name and description in a tooltip. The component is built first and passed to
 * `Tooltip` as `panel`, and both share the `card` ref.
 */
import { Body, Name } from '#/assets/kit'
import { Tooltip } from '#/assets/kit/tooltip'
import { Label, Node, prefab, ref } from '@/engine'
import { DetailDesPanel } from '@/features/bag/details/DetailDesPanel'

export default prefab(() => {
  const [card, name, desc] = [ref(Node), ref(Label), ref(Label)]
  const panel = <DetailDesPanel card={card} nameLabel={name} descLabel={desc} />
  return (
    <Tooltip name="DetailDesPanel" card={card} panel={panel}>
      <Name ref={name} size={27} width={490} />
      <Body ref={desc} width={490} />
    </Tooltip>
  )
})
