import { IconButton, Quiet, RedPoint, Row } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { ChatUserItem } from '@/features/chat/private/ChatUserItem'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  const [name, words, time] = [ref(Label), ref(Label), ref(Label)]
  const [head, remove, unread] = [ref(Avatar), ref(Node), ref(Node)]
  return (
    <Row name="conversation" titleRef={name} textRef={words} indent={102} height={100}>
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
      <Quiet ref={time} width={120} right={20} y={17} align="right" />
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
