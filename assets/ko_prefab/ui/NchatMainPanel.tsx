/*
 * Builds the chat window, where channel messages and private conversations share one tabbed area.
 * The refs made at the top are handed both to the nodes and to ChatMainPanel, which receives the
 * toggles, the content nodes, the message list and the composer. Tab clicks go to its onClickMark
 * methods, while the conversation list has its own controller for the two delete buttons. The
 * window opens on the world tab with the channel node active and the conversations node inactive.
 */
import { Box, FILL, LongList, RedPoint, Tab, Tabs, TextButton } from '#/assets/kit'
import { BAR_ROOM, Messages, WritingBar } from '#/assets/kit/chat/messages'
import { instantiate, Node, on, prefab, ref, Toggle, Widget } from '@/engine'
import { ChatBanners } from '@/features/chat/cards/ChatBanners'
import { ConversationList } from '@/features/chat/private/ConversationList'
import { ChatMainPanel } from '@/features/chat/window/ChatMainPanel'
import { Composer } from '@/features/chat/window/Composer'
import { MessageList } from '@/features/chat/window/MessageList'
import { EntryList } from '@/ui/lists'
import exchange from './chatexchangeItem'
import chat from './chatItem'
import system from './chatSystemItem'
import conversation from './chatUserItem'

export default prefab(() => {
  const [own, world, alliance, unread] = [ref(Toggle), ref(Toggle), ref(Toggle), ref(Node)]
  // The margins ref points at the same Messages node as list, but as its Widget. ChatBanners takes
  // it, so the banners can work on the layout of the list that they lie over.
  const [list, margins, composer] = [ref(MessageList), ref(Widget), ref(Composer)]
  const [channel, bar, users] = [ref(Node), ref(Node), ref(Node)]
  const [rows, remove, cancel] = [ref(EntryList), ref(Node), ref(Node)]
  // The display order differs from the numbering of the handlers: world is mark 2, alliance mark 3
  // and private mark 1. Keep each ref paired with its handler when moving a tab.
  const tabs = [
    <Tab
      name="worldTab"
      ref={world}
      text="102174"
      icon="globe"
      on={true}
      onSelect={on(ChatMainPanel, 'onClickMark2')}
    />,
    <Tab
      name="allianceTab"
      ref={alliance}
      text="102175"
      icon="shield"
      onSelect={on(ChatMainPanel, 'onClickMark3')}
    />,
    <Tab
      name="privateTab"
      ref={own}
      text="102173"
      icon="friends"
      onSelect={on(ChatMainPanel, 'onClickMark1')}
    >
      <RedPoint ref={unread} x={70} y={26} />
    </Tab>,
  ]
  // The tabs end BAR_ROOM above the window's lower edge. The negative offset drops the delete and
  // cancel buttons out of that area, into the strip where the writing bar stands, 4 units above
  // the edge.
  const foot = { bottom: 4 - BAR_ROOM, width: 240 }
  return (
    <Box name="ChatMainPanel" {...FILL}>
      <ChatMainPanel
        marke1Toggle={own}
        marke2Toggle={world}
        marke3Toggle={alliance}
        userRedNode={unread}
        userNode={users}
        channelNodes={[channel, bar]}
        list={list}
        composer={composer}
      />
      <Tabs {...FILL} bottom={BAR_ROOM} tabs={tabs}>
        <Box name="channel" ref={channel} {...FILL}>
          <Messages ref={[list, margins]} top={8} bottom={8} cells={{ chat, system, exchange }} />
          <Box name="banners" top={4}>
            <ChatBanners list={margins} />
          </Box>
        </Box>
        <Box name="conversations" ref={users} {...FILL} active={false}>
          <LongList ref={rows} width={560} top={14} bottom={8} empty="102179" emptyIcon="friends">
            {instantiate(conversation)}
          </LongList>
          <TextButton
            name="delete"
            ref={remove}
            text="102052"
            color="red"
            {...foot}
            onClick={on(ConversationList, 'onDeleteUser')}
          />
          <TextButton
            name="cancel"
            ref={cancel}
            text="102251"
            color="blue"
            {...foot}
            onClick={on(ConversationList, 'onCancelDelete')}
          />
          <ConversationList list={rows} delNode={remove} cancelNode={cancel} />
        </Box>
      </Tabs>
      <WritingBar ref={[composer, bar]} />
    </Box>
  )
})
