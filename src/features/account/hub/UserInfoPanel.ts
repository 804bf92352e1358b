/*
 * Opens the account's other panels and shows only the tiles that the platform, the server and the
 * player's unlocked functions allow. `onShow` decides nearly all of this at once from
 * `DATA.UserData` and `PlatformCommon`. Two tiles start hidden and may follow later: the developer
 * switches after a tap on the version, and the promotions when their list is there. The fetched
 * list is kept in the user data, where `PromotionListPanel` reads it.
 */
import { GameDefine } from '@/core/const'
import { APP_LIST_SHARE, PromotionOp } from '@/core/const/account'
import { LOCAL } from '@/core/local'
import { DATA, GLOBAL } from '@/data'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { BaseUI, tip, UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'

const { FunctionKey } = GameDefine

/** The panels that a tile of the hub opens without an argument. */
export type Destination =
  | 'UserSettingPanel'
  | 'PromotionListPanel'
  | 'MyAppRewardPanel'
  | 'PublicAddressPanel'
  | 'ChooseServerPanel'
  | 'ChooseLanguagePanel'

/** The account hub: everything that concerns the account rather than the game. Edition and server decide what shows. */
export class UserInfoPanel extends BaseUI {
  idLabel!: Label
  promotionNode!: Node
  appRewardNode!: Node
  btnChangeServer!: Node
  btnBindAccount!: Node
  changeLanguage!: Node
  btnGongZhongHao!: Node
  btnGameClub!: Node
  devSwitchNode!: Node
  versionLabel!: Label

  override onShow(para: []): void {
    super.onShow(para)
    const [user, platform] = [DATA.UserData, PlatformCommon]
    // Hidden again at each showing, so the developer has to tap the version every time.
    this.devSwitchNode.active = false
    this.btnChangeServer.active = user.FunctionOn(FunctionKey.Change_Server) && !platform.disableChangeServer
    this.btnBindAccount.active = !platform.disableBindAccountButton
    this.changeLanguage.active = service('devConfig').isDevServer() || Boolean(platform.canChangeLaunguage())
    this.btnGameClub.active = Boolean(platform.enabledCreateGameClubButton)
    if (this.btnGameClub.active) service('gameClub').cover(this.btnGameClub)
    this.btnGongZhongHao.active = !platform.disableGongZhongHaoButton
    this.appRewardNode.active =
      !platform.disableMoreGameButton && Boolean(user.getShareDataById(APP_LIST_SHARE))
    // `??` falls back to the game's own version only when the platform gives null or undefined.
    this.versionLabel.text = `${LOCAL.getText('105149')}：${platform.getShowVersion() ?? GLOBAL.Game_Version}`
    // Starts hidden, so no tile from an earlier showing remains while the list is fetched or when
    // the function is off.
    this.promotionNode.active = false
    if (user.FunctionOn(FunctionKey.promotion)) this.offerPromotions()
    this.idLabel.text = `S${user.ServerId} · ${LOCAL.getText('profile_id')} ${user.StrUid}`
  }

  /**
   * The name arrives as a plain string from the button's event and the cast checks nothing. A
   * button in the prefab must therefore carry one of the `Destination` names, spelled exactly.
   */
  onOpenClick(_: unknown, panel: string): void {
    UI.OpenUI(panel as Destination)
  }

  onServiceClick(): void {
    PlatformCommon.openCustomerServiceConversation({ sessionFrom: DATA.UserData.getSessionFromData() })
  }

  onFriendsClick(): void {
    service('userAuthor').CheckAuthor(() => UI.OpenUI('FriendsPanel'))
  }

  onBindClick(): void {
    // The empty opener has no `cancelCallBack`, so closing that panel just returns to the hub.
    UI.OpenUI('BindAccountPanel', {})
  }

  onMigrateClick(): void {
    withProfile(() => UI.OpenUI('MigrateAccountPanel'))
  }

  /** No edition names a page for the social links. */
  onSocialClick(): void {
    tip('100349')
  }

  onFixVersionClick(): void {
    if (PlatformCommon.canFixDynVersion()) PlatformCommon.fixDynVersion()
    else tip('account_sound')
  }

  /** The developer's way to his switches. */
  onVersionClick(): void {
    // Both conditions must hold: a developer on a live server gets no switches.
    this.devSwitchNode.active = GLOBAL.isDevelop && service('devConfig').isDevServer()
  }

  onDevSwitchClick(): void {
    service('devConfig').openDevSwitchPanel()
  }

  /**
   * `check` both sets the tile and tells whether it shows. If a list is already there, the tile
   * appears without a request; otherwise the answer fills the user data and `check` runs again.
   */
  private offerPromotions() {
    const user = DATA.UserData
    const check = () =>
      (this.promotionNode.active = user.PromotionList.length > 0 && !PlatformCommon.disableMoreGameButton)
    if (check()) return
    NET.send(RequestId.PromotionOP, { op: PromotionOp.List }, ({ data }) => {
      if (!data?.promotion) return
      user.UpdatePromotionsData(data.promotion)
      // The hub may have been closed before the answer came. The list is stored all the same, but
      // the tile is touched only on a live panel.
      if (this.isLive()) check()
    })
  }
}
