/*
 * Builds one row in the list of private conversations, with head, name, last words, time and an
 * unread mark. The row as a whole opens the chat, while a bin button on top of it deletes the
 * conversation; both call ChatUserItem.
 */
import { Body, IconButton, Name, Quiet, RedPoint, Row } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { ChatUserItem } from '@/features/chat/private/ChatUserItem'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  const [name, words, time] = [ref(Label), ref(Label), ref(Label)]
  const [head, remove, unread] = [ref(Avatar), ref(Node), ref(Node)]
  // The Button is a direct child of the Row, which makes the entire row the click target, and the
  // bin has its own handler. The red point is a child of the head, so it moves with it. The head
  // ends at 14 + 74 = 88, clear of the texts that start at 102.
  return (
    <Row name="conversation" height={100}>
      <ChatUserItem
        item_name={name}
        item_msg={words}
        item_time={time}
        item_icon={head}
        item_delBtn={remove}
        redNode={unread}
      />
      <Button clickEvents={[on(ChatUserItem, 'onOpenChatPanel')]} pressedScale={0.98} />
      <PlayerHead ref={head} width={74} left={14} y={3}>
        <RedPoint ref={unread} />
      </PlayerHead>
      <Name ref={name} left={102} width={290} y={17} align="left" />
      <Quiet ref={time} width={120} right={20} y={17} align="right" />
      <Body ref={words} left={102} size={20} smallest={16} width={340} height={26} y={-14} align="left" />
      <IconButton
        ref={remove}
        icon="bin"
        color="red"
        right={20}
        y={2}
        onClick={on(ChatUserItem, 'delItem')}
      />
    </Row>
  )
})
