import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { serviceInUse } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { PlatformCommon } from '@/platform'
import { BaseUI, UI } from '@/ui'
import { SceneName } from '../scenes/SceneName'

/** The login that takes so long. */
interface SlowLogin {
  startOver(): void
}

/** Offers help when the login takes long, and says who played here last. The login goes on underneath. */
export class RestartGame extends BaseUI {
  serverLabel!: Label
  uidLabel!: Label
  /** How to restart the game where it runs inside another app. */
  wxTipNode!: Node
  private login: SlowLogin | null = null

  static ShowView(login: SlowLogin): void {
    if (isLogin()) UI.OpenUI('RestartGame', login)
  }

  override onShow(para: [login: SlowLogin]): void {
    super.onShow(para)
    ;[this.login] = para
    if (!isLogin()) return void UI.CloseUI('RestartGame', false)
    if (PlatformCommon.enableCustomLoginPopup) this.wxTipNode.active = false
    this.write(this.serverLabel, 'lastLoginSid')
    this.write(this.uidLabel, 'lastLoginUid')
  }

  OnCloseClick(): void {
    UI.CloseUI('RestartGame')
  }

  OnSureClick(): void {
    UI.CloseUI('RestartGame')
    this.login?.startOver()
  }

  GetTalk(): void {
    PlatformCommon.openCustomerServiceConversation({ sessionFrom: DATA.UserData.getSessionFromData() })
  }

  private write(label: Label, key: string) {
    label.text = LocalStorageUtils.get(key, false) || label.text
  }
}

const isLogin = () => serviceInUse('scenes')?.CurSceneName === SceneName.LOGIN
