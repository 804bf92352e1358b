/*
 * Asks how many of an item to exchange: the component gets the item cell, its name label and the
 * count picker, and the confirm button calls exchangeBtnClick on it.
 */
import { CountBar, Dialog, Name, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, on, prefab, ref } from '@/engine'
import { ExchangeNumSelectComponent } from '@/features/activities/exchange/ExchangeNumSelectComponent'
import { CountPicker } from '@/ui/controls'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // The ref types must match what the elements carry: picker resolves to the CountPicker on the
  // count bar, not to a bare node.
  const [item, name, picker] = [ref(PropItem), ref(Label), ref(CountPicker)]
  return (
    <Dialog name="prefabExchangeNumSelect" title="101107" height={480}>
      <ExchangeNumSelectComponent item={item} nameLabel={name} picker={picker} />
      <Thing ref={item} width={112} top={30} />
      <Name ref={name} size={29} width={480} top={150} />
      <CountBar ref={picker} width={500} top={204} />
      <TextButton
        name="confirm"
        text="101107"
        size="l"
        width={300}
        bottom={24}
        onClick={on(ExchangeNumSelectComponent, 'exchangeBtnClick')}
      />
    </Dialog>
  )
})
