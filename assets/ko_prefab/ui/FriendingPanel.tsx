/*
 * Lists friend requests in a dialog, with a button below that answers them together. Each row
 * sends its refusal, acceptance or a tap on the player to its own FriendingItem, while the button
 * below the list goes to FriendingPanel. Refs link the two sides: an element fills a ref and the
 * component reads it.
 */
import { Body, Dialog, IconButton, Inset, LongList, Picture, Quiet, TextButton } from '#/assets/kit'
import { playerRowParts } from '#/assets/kit/friends'
import { Button, Label, type Node, on, prefab, ref } from '@/engine'
import { FriendingItem } from '@/features/friends/requests/FriendingItem'
import { FriendingPanel } from '@/features/friends/requests/FriendingPanel'
import { EntryList } from '@/ui/lists'

function RequestRow(): Node {
  // parts are the refs the component needs and nodes the elements that belong to them, so both
  // must be placed in the row.
  const { parts, nodes } = playerRowParts(250, on(FriendingItem, 'onOpenUserPanel'))
  const [content, time] = [ref(Label), ref(Label)]
  return (
    <Picture name="request" of="kit/row" width={534} height={172}>
      <FriendingItem {...parts} contentLabel={content} timeLabel={time} />
      {nodes}
      <Quiet ref={time} size={19} width={250} left={116} top={73} align="left" />
      <IconButton
        name="refuse"
        icon="cross"
        color="cream"
        right={96}
        top={26}
        onClick={on(FriendingItem, 'DoNo')}
      />
      <IconButton
        name="accept"
        icon="check"
        color="green"
        right={18}
        top={26}
        onClick={on(FriendingItem, 'DoYes')}
      />
      <Inset left={16} right={16} bottom={16} height={46}>
        <Body ref={content} size={21} smallest={14} width={474} height={36} align="left" left={14} />
      </Inset>
    </Picture>
  )
}

export default prefab(() => {
  // The list ends 96 above the bottom edge, which leaves room for this button at 20.
  const [list, ignore] = [ref(EntryList), ref(Button)]
  return (
    <Dialog name="FriendingPanel" title="102246" width={600} height={760}>
      <FriendingPanel list={list} ignoreAllBtn={ignore} />
      <LongList ref={list} width={548} top={16} bottom={96} empty="102248" emptyIcon="mailOpen">
        <RequestRow />
      </LongList>
      <TextButton
        name="ignoreAll"
        ref={ignore}
        text="102247"
        color="blue"
        width={290}
        bottom={20}
        onClick={on(FriendingPanel, 'ReplayAll')}
      />
    </Dialog>
  )
})
