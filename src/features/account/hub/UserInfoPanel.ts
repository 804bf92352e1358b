import { GameDefine } from '@/core/const'
import { APP_LIST_SHARE, PromotionOp } from '@/core/const/account'
import { ChangeNameType } from '@/core/const/profile'
import { LOCAL } from '@/core/local'
import { DATA, GLOBAL } from '@/data'
import type { Label, Node } from '@/engine'
import { chooseCity, copyPlayerId, provinceName } from '@/features/profile'
import { EVENT, hear, hearing, hearNoMore } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import { withProfile } from '@/ui/withProfile'

const { FunctionKey } = GameDefine
const HEARS = hearing<UserInfoPanel>({ PlayerInfo_Update: 'showPlayer', WorldIdUpdate: 'showPlayer' })

/** The panels that a tile of the hub opens without an argument. */
export type Destination =
  | 'ChooseHeadIconPanel'
  | 'UserSettingPanel'
  | 'PromotionListPanel'
  | 'MyAppRewardPanel'
  | 'PublicAddressPanel'
  | 'ChooseServerPanel'
  | 'ChooseLanguagePanel'

/** The account hub: everything that concerns the account rather than the game. Edition and server decide what shows. */
export class UserInfoPanel extends BaseUI {
  head!: Avatar
  nameLabel!: Label
  idLabel!: Label
  cityLabel!: Label
  btnChangeCity!: Node
  promotionNode!: Node
  appRewardNode!: Node
  btnChangeServer!: Node
  btnBindAccount!: Node
  changeLanguage!: Node
  btnGongZhongHao!: Node
  btnGameClub!: Node
  devSwitchNode!: Node
  versionLabel!: Label

  private readonly asker = new Asker(this)
  private copyCount = 0

  override cpnEnable(): void {
    super.cpnEnable()
    hear(this, HEARS)
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
    super.cpnDisable()
  }

  override onShow(para: []): void {
    super.onShow(para)
    const [user, platform] = [DATA.UserData, PlatformCommon]
    this.devSwitchNode.active = false
    this.btnChangeServer.active = user.FunctionOn(FunctionKey.Change_Server) && !platform.disableChangeServer
    this.btnBindAccount.active = !platform.disableBindAccountButton
    this.changeLanguage.active = service('devConfig').isDevServer() || Boolean(platform.canChangeLaunguage())
    this.btnGameClub.active = Boolean(platform.enabledCreateGameClubButton)
    if (this.btnGameClub.active) service('gameClub').cover(this.btnGameClub)
    this.btnGongZhongHao.active = !platform.disableGongZhongHaoButton
    this.appRewardNode.active =
      !platform.disableMoreGameButton && Boolean(user.getShareDataById(APP_LIST_SHARE))
    this.versionLabel.text = `${LOCAL.getText('105149')}：${platform.getShowVersion() ?? GLOBAL.Game_Version}`
    this.promotionNode.active = false
    if (user.FunctionOn(FunctionKey.promotion)) this.offerPromotions()
    this.showPlayer()
  }

  showPlayer(): void {
    const user = DATA.UserData
    this.head.show(user.ICONURL.trim(), user.UsingHeadFrame)
    this.nameLabel.text = user.Name
    this.idLabel.text = `S${user.ServerId} · ${LOCAL.getText('profile_id')} ${user.StrUid}`
    this.cityLabel.text = provinceName()
    this.btnChangeCity.active = user.WorldCoord.x > 0 && user.WorldCoord.y > 0
  }

  onOpenClick(_: unknown, panel: string): void {
    UI.OpenUI(panel as Destination)
  }

  onCopyClick(): void {
    EVENT.emit('PlayerIdCopied', ++this.copyCount)
    copyPlayerId()
  }

  onRenameClick(): void {
    withProfile(() => UI.OpenUI('ChangeNamePanel', ChangeNameType.NICKNAME))
  }

  onChangeCityClick(): void {
    chooseCity(this.asker)
  }

  onServiceClick(): void {
    PlatformCommon.openCustomerServiceConversation({ sessionFrom: DATA.UserData.getSessionFromData() })
  }

  onFriendsClick(): void {
    service('userAuthor').CheckAuthor(() => UI.OpenUI('FriendsPanel'))
  }

  onBindClick(): void {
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
    this.devSwitchNode.active = GLOBAL.isDevelop && service('devConfig').isDevServer()
  }

  onDevSwitchClick(): void {
    service('devConfig').openDevSwitchPanel()
  }

  private offerPromotions() {
    const user = DATA.UserData
    const check = () =>
      (this.promotionNode.active = user.PromotionList.length > 0 && !PlatformCommon.disableMoreGameButton)
    if (check()) return
    NET.send(RequestId.PromotionOP, { op: PromotionOp.List }, ({ data }) => {
      if (!data?.promotion) return
      user.UpdatePromotionsData(data.promotion)
      if (this.isLive()) check()
    })
  }
}
