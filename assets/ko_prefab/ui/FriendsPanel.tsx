/*
 * Builds the friends screen: a list on paper, two buttons for finding friends and opening
 * requests, and a large invite button at the foot. The row opens a player through FriendItem, and
 * the screen's own buttons call FriendsPanel. The badge on the requests button gets no props or
 * refs here, so FriendsPanel does not drive it through this layout.
 */
import { Line, LongList, Paper, Picture, Quiet, Screen, TextButton, Value } from '#/assets/kit'
import { FriendRequestBadge, playerRowParts } from '#/assets/kit/friends'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { FriendItem } from '@/features/friends/list/FriendItem'
import { FriendsPanel } from '@/features/friends/list/FriendsPanel'
import { EntryList } from '@/ui/lists'

function FriendRow(): Node {
  // No click handler is passed here, because the button on the whole row already calls
  // onOpenUserPanel.
  const { parts, nodes } = playerRowParts(280)
  const [time, online, offline] = [ref(Label), ref(Node), ref(Node)]
  // Both state words take the same corner, so FriendItem must show only one of them or they
  // overlap. `as const` keeps the align value as the literal 'right' instead of a plain string.
  const marker = { size: 22, width: 130, right: 20, top: 14, align: 'right' } as const
  return (
    <Picture name="friend" of="kit/row" width={546} height={114}>
      <FriendItem {...parts} timeLabel={time} onlineNode={online} offlineNode={offline} />
      <Button clickEvents={[on(FriendItem, 'onOpenUserPanel')]} pressedScale={0.98} />
      {nodes}
      <Quiet ref={time} size={19} width={340} left={116} top={73} align="left" />
      <Value ref={online} text="102378" color="good" {...marker} />
      <Value ref={offline} text="102377" color="quiet" {...marker} />
      <Picture of="next" size={34} right={20} y={-16} />
    </Picture>
  )
}

export default prefab(() => {
  // The paper stops 170 above the bottom; the pair of buttons reaches up to 94 + 62 = 156, so they
  // stay clear of it.
  const list = ref(EntryList)
  return (
    <Screen name="FriendsPanel" title="102322" icon="friends">
      <FriendsPanel list={list} />
      <Paper width={578} top={0} bottom={170}>
        <LongList ref={list} width={566} top={12} bottom={12} emptyIcon="friends">
          <FriendRow />
        </LongList>
      </Paper>
      <Line bottom={94} height={62} gap={12}>
        <TextButton
          name="find"
          text="102323"
          icon="search"
          color="blue"
          width={278}
          onClick={on(FriendsPanel, 'AddFriend')}
        />
        <TextButton
          name="requests"
          text="102324"
          icon="mail"
          color="blue"
          width={278}
          onClick={on(FriendsPanel, 'OpenFriendingPanel')}
        >
          <FriendRequestBadge />
        </TextButton>
      </Line>
      <TextButton
        name="invite"
        text="102325"
        icon="share"
        size="l"
        width={400}
        bottom={4}
        onClick={on(FriendsPanel, 'OnShareClick')}
      />
    </Screen>
  )
})
