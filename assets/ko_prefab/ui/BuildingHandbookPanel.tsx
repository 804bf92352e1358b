/*
 * Shows the buildings as a two-column list of cards, each with a front and a back. The panel's
 * component is given just the list, and `BuildingHandbookItem` on the card handles the presses:
 * one handler for the front, one for the back and one for the details button.
 */
import { Body, Box, Dialog, FILL, Locked, LongList, Name, Picture, TextButton, Title } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { BuildingHandbookItem } from '@/features/handbook/BuildingHandbookItem'
import { BuildingHandbookPanel } from '@/features/handbook/BuildingHandbookPanel'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * Shared by the card and both of its faces, so the back covers exactly the same area as the front.
 * Two cards and the gap take 250 + 12 + 250 = 512 of the list's 528.
 */
const CARD = { width: 250, height: 260 }

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Dialog name="BuildingHandbookPanel" title="102451" icon="book" width={590} height={900}>
      <BuildingHandbookPanel list={list} />
      <LongList ref={list} width={528} top={16} bottom={12} columns={2} gap={12}>
        <Card />
      </LongList>
    </Dialog>
  )
})

function Card(): Node {
  // The back starts inactive and the front active. As they lie on top of each other, a turn of the
  // card has to switch both nodes. `lock` sits inside the picture on the front and disappears with
  // it.
  const [front, lock, back, details] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The name needs two labels because each face carries its own, and a label goes out of sight
  // with the face that holds it. Both have to be set for a card to read right on either side.
  const [icon, name, backName, description] = [ref(PropItem), ref(Label), ref(Label), ref(Label)]
  // The front takes presses through a box laid over its whole area, while the back has its button
  // on the picture itself, with the details button as a child that calls a handler of its own.
  return (
    <Box name="HandbookItem" {...CARD}>
      <BuildingHandbookItem
        FrontNode={front}
        LockNode={lock}
        icon={icon}
        labelName={name}
        BackNode={back}
        LabBackName={backName}
        LabBackContent={description}
        BtnInfo={details}
      />
      <Picture name="front" ref={front} of="kit/row" {...CARD}>
        <Thing ref={icon} width={156} y={28}>
          <Locked ref={lock} />
        </Thing>
        <Title ref={name} size={25} width={226} height={56} y={-84} />
        <Box name="touch" {...FILL}>
          <Button clickEvents={[on(BuildingHandbookItem, 'OnPageClick')]} />
        </Box>
      </Picture>
      <Picture name="back" ref={back} of="kit/row_gold" {...CARD} active={false}>
        <Button clickEvents={[on(BuildingHandbookItem, 'OnPageBackClick')]} />
        <Name ref={backName} width={226} top={14} />
        <Body ref={description} size={20} smallest={14} width={222} height={134} top={50} />
        <TextButton
          name="details"
          ref={details}
          text="102455"
          size="s"
          color="blue"
          width={170}
          bottom={20}
          onClick={on(BuildingHandbookItem, 'onMoreMessageClick')}
        />
      </Picture>
    </Box>
  )
}
