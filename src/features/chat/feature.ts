import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { ChatReceiver } from './ChatReceiver'
import { ChatTools } from './ChatTools'
import { BlockList } from './model/BlockList'
import { ChatController } from './model/ChatController'
import { ChatLinks } from './model/ChatLinks'
import { WXChatModule } from './rooms/WXChatModule'

provide('chat', () => new ChatController())
provide('wxChat', () => new WXChatModule())
provide('blockList', () => new BlockList())
provide('chatLinks', () => new ChatLinks())
provide('chatTools', () => new ChatTools())
new ChatReceiver().connect()

const panels = describePanels({
  ChatPrivatePanel: panel<[{ uid: string; from?: number; name?: string }]>({
    prefab: 'ui/chatPrivatePanel',
    openAnime: OpenAnime.None,
  }),
  ChatMainPanel: {
    prefab: 'ui/NchatMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102419' },
    ignorePadAdaptor: true,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
