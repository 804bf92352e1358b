/*
 * Lays out the delete view for a bag item: the item, its name and description, a count picker and
 * a red button that calls onDeleteClick. It fills the space it is put into and has no dialog frame
 * of its own.
 */
import { Body, Box, CountBar, FILL, Name, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, on, prefab, ref } from '@/engine'
import { BagDeleteItemPanel } from '@/features/bag/dialogs/BagDeleteItemPanel'
import { CountPicker } from '@/ui/controls'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // The picker ref goes to both CountBar and the panel. The description runs from 56 to 128 and
  // the count bar starts at 136, so a taller text would run into it.
  const [widget, name, description, picker] = [ref(PropItem), ref(Label), ref(Label), ref(CountPicker)]
  return (
    <Box name="BagDeleteItemPanel" {...FILL}>
      <BagDeleteItemPanel widget={widget} itemName={name} itemDes={description} picker={picker} />
      <Thing ref={widget} left={24} top={24} />
      <Name ref={name} size={28} width={390} left={140} top={18} align="left" />
      <Body
        ref={description}
        size={20}
        smallest={15}
        width={390}
        height={72}
        left={140}
        top={56}
        align="left"
      />
      <CountBar ref={picker} width={510} top={136} />
      <TextButton
        name="delete"
        text="102052"
        color="red"
        width={240}
        bottom={20}
        onClick={on(BagDeleteItemPanel, 'onDeleteClick')}
      />
    </Box>
  )
})
