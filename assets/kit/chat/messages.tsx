/*
 * Builds the two halves of a chat panel, the scrolling list of messages and the bar for writing
 * one. Each half creates references, hands them to a feature component and binds the same ones to
 * its elements, so layout lives here and behaviour in `MessageList` and `Composer`. Taps and the
 * return key go back to those components by method name.
 */
import { CHAT_MAX_LENGTH } from '@/core/const/chat'
import { Button, EditBox, instantiate, Label, Node, on, type Prefab, ref, ScrollView } from '@/engine'
import type { CellKind } from '@/features/chat/cells/heights'
import { Composer } from '@/features/chat/window/Composer'
import { MessageList } from '@/features/chat/window/MessageList'
import { Body, Box, FILL, type Holding, Input, List, Picture, TextButton } from '..'
import { CELL_WIDTH } from './speaker'

/** What a `WritingBar` takes at the foot of its panel. */
export const BAR_ROOM = 80

/** The list of a channel or a conversation. `ref(MessageList)` refers to it. */
export function Messages({ cells, ...place }: Holding & { cells: Partial<Record<CellKind, Prefab>> }): Node {
  // `badge` and `count` are both bound to the one unread button, the first as its node and the
  // second as its label.
  const [scroll, content, empty, badge, count] = [
    ref(ScrollView),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Label),
  ]
  // Each prefab is instantiated once, here. Its key becomes the node's name, since the resulting
  // array no longer holds the kinds, and it starts inactive so that a template is not seen as a
  // message.
  const templates = Object.entries(cells).map(([name, cell]) =>
    Object.assign(instantiate(cell), { name, active: false }),
  )
  // The template nodes exist already, so their references are filled by hand through `current`.
  // The same nodes are then placed as children, which must not become a second set of instances.
  return (
    <Box name="messages" {...place} width={CELL_WIDTH}>
      <MessageList
        scrollView={scroll}
        content={content}
        emptyNode={empty}
        unReadNode={badge}
        unReadLabel={count}
        templates={templates.map(node => Object.assign(ref(Node), { current: node }))}
      />
      <List name="scroll" ref={scroll} contentRef={content} {...FILL} width={CELL_WIDTH} laidOut={false} />
      <Box name="empty" ref={empty} active={false}>
        <Picture of="chat" size={120} y={56} opacity={150} />
        <Body text="chat_no_lines" color="quiet" size={24} height={70} y={-50} />
      </Box>
      <TextButton
        name="unread"
        ref={[badge, count]}
        icon="down"
        color="blue"
        size="s"
        width={220}
        bottom={8}
        active={false}
        onClick={on(MessageList, 'readNewMsg')}
      />
      {templates}
    </Box>
  )
}

/** The input and the send button. `ref(Composer)` refers to it. */
export function WritingBar(place: Holding): Node {
  const [box, button] = [ref(EditBox), ref(Button)]
  // One handler serves both the button and the return key, so the two ways of sending cannot drift
  // apart.
  const send = on(Composer, 'onSendMsg')
  // The input ends at 2 + 416 = 418 and the button starts at 578 - 150 = 428, a gap of 10. The bar
  // reaches 2 + 64 = 66, within `BAR_ROOM`.
  return (
    <Box name="composer" {...place} width={578} bottom={2} height={64}>
      <Composer editBox={box} sendButton={button} />
      <Input ref={box} hint="102177" most={CHAT_MAX_LENGTH} width={416} left={2} onReturn={send} />
      <TextButton name="send" ref={button} text="102176" width={150} right={0} onClick={send} />
    </Box>
  )
}
