/*
 * Makes the chat known to the rest of the client as soon as the module is loaded: it provides the
 * services, connects the receiver, and describes the two panels and the strip on the main screen.
 * The services are given as factories, and the panel classes are imported as types only.
 */
import { GameDefine } from '@/core/const'
import { provide, provideLazily } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addToMainScreen, MainUiUnlockLv } from '@/ui/slots'
import { ChatReceiver } from './ChatReceiver'
import { ChatTools } from './ChatTools'
import { BlockList } from './model/BlockList'
import { ChatController } from './model/ChatController'
import { ChatLinks } from './model/ChatLinks'
import type { ChatPrivatePanel } from './private/ChatPrivatePanel'
import type { ChatMainPanel } from './window/ChatMainPanel'

provide('chat', () => new ChatController())
provide('blockList', () => new BlockList())
provide('chatLinks', () => new ChatLinks())
provide('chatTools', () => new ChatTools())
// The dynamic import keeps this code out of the initial load.
provideLazily(
  'wxInterface',
  () => import('./rooms/WXInterface'),
  code => code.WXInterface,
)
new ChatReceiver().connect()

const panels = describePanels({
  ChatPrivatePanel: panel<ChatPrivatePanel>({
    prefab: 'ui/chatPrivatePanel',
    openAnime: OpenAnime.None,
  }),
  ChatMainPanel: panel<ChatMainPanel>({
    prefab: 'ui/NchatMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102419', icon: 'chat' },
    ignorePadAdaptor: true,
  }),
})

/**
 * The names are derived from the descriptions above, so a panel added there is typed without
 * another entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  chatStrip: {
    slot: 'chat',
    order: 0,
    prefab: 'hud/ChatStrip',
    switch: GameDefine.FunctionKey.Chat,
    level: MainUiUnlockLv.chat,
    clearedInTutorial: true,
  },
})
