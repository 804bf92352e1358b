import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { UI } from '@/ui'

/** The ways into the chat, and what its window remembers between openings. */
export class ChatTools {
  /** The tab of the next opening. */
  DefaultOpenView = GameDefine.ChatTab.None
  /** The private tab is in its delete mode. */
  DelSt = false

  showView(): void {
    service('userAuthor').CheckAuthor(() => UI.OpenUI('ChatMainPanel'))
  }

  showPrivateView(uid: string | number, name = ''): void {
    if (String(uid) === DATA.UserData.StrUid) return
    service('userAuthor').CheckAuthor(() =>
      UI.OpenUI('ChatPrivatePanel', { uid: String(uid), from: 0, name }),
    )
  }
}
