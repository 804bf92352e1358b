/*
 * Builds the private chat screen: the partner's name over a message list, with a writing bar
 * beneath. The panel component gets refs to all three and links them, while the list receives the
 * cell prefab to use for messages.
 */
import { FILL, Name, Paper, Picture, Screen } from '#/assets/kit'
import { BAR_ROOM, Messages, WritingBar } from '#/assets/kit/chat/messages'
import { Label, prefab, ref } from '@/engine'
import { ChatPrivatePanel } from '@/features/chat/private/ChatPrivatePanel'
import { Composer } from '@/features/chat/window/Composer'
import { MessageList } from '@/features/chat/window/MessageList'
import chat from './chatItem'

export default prefab(() => {
  const [name, list, composer] = [ref(Label), ref(MessageList), ref(Composer)]
  // bottom must follow the FILL spread so that BAR_ROOM wins and the paper stays clear of the
  // writing bar. The shorthand { chat } makes the import's name the cell key, so renaming the
  // import would change that key.
  return (
    <Screen name="ChatPrivatePanel" title="102173" icon="friends">
      <ChatPrivatePanel nameLabel={name} list={list} composer={composer} />
      <Paper {...FILL} bottom={BAR_ROOM}>
        <Name ref={name} size={28} width={500} top={12} />
        <Picture of="kit/divider" width={530} top={54} />
        <Messages ref={list} top={64} bottom={8} cells={{ chat }} />
      </Paper>
      <WritingBar ref={composer} />
    </Screen>
  )
})
