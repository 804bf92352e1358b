import { EventId } from '@/core/const'
import { ChangeNameType, TPlayerGender } from '@/core/const/profile'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import type { Label, Node } from '@/engine'
import { EVENT, hear, hearing, hearNoMore } from '@/framework/events'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import { withProfile } from '@/ui/withProfile'
import { chooseCity, provinceName } from './changeCity'
import { copyPlayerId } from './copyPlayerId'

const CITY_BUFFS = 2
const HEARS = hearing<UserInfoNode>({
  StoreRenewed: 'UpdateView',
  PlayerInfo_Update: 'UpdateView',
  WorldIdUpdate: 'UpdateView',
  AllianceDataUpdate: 'UpdateView',
  PlayerLevelUpUpdate: 'UpdateView',
  [EventId.Power_UPDATE]: 'UpdateView',
})

/** The profile's first page: what others know of the player, and the buttons that change it. */
export class UserInfoNode extends FWSComponent {
  LabName!: Label
  LabCity!: Label
  LabAliance!: Label
  LabLevel!: Label
  LabPower!: Label
  LabServer!: Label
  LabId!: Label
  PlayerIcon!: Avatar
  BtnChangeCity!: Node
  femalNode!: Node
  malNode!: Node
  GenderNone!: Node

  private readonly asker = new Asker(this)
  private copyCount = 0

  override cpnEnable(): void {
    super.cpnEnable()
    hear(this, HEARS)
    this.UpdateView()
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
    super.cpnDisable()
  }

  UpdateView(): void {
    const user = DATA.UserData
    this.BtnChangeCity.active = user.WorldCoord.x > 0 && user.WorldCoord.y > 0
    this.LabName.text = user.Name
    this.LabCity.text = provinceName()
    this.LabAliance.text = user.Alliance?.Name || LOCAL.getText('102172')
    this.LabLevel.text = String(user.Level)
    this.LabPower.text = GameTools.GetLargeNumberShow(user.Power ?? 0)
    this.LabServer.text = ` S${user.ServerId}`
    this.LabId.text = user.StrUid
    this.femalNode.active = user.Gender === TPlayerGender.Female
    this.malNode.active = user.Gender === TPlayerGender.Male
    this.GenderNone.active = user.Gender === TPlayerGender.Unknow
    this.PlayerIcon.show(user.ICONURL.trim(), user.UsingHeadFrame)
  }

  onFMessage_MVC_HEADFRAMES_VIEW_REFRESH(): boolean {
    this.UpdateView()
    return true
  }

  onRenameClick(): void {
    withProfile(() => UI.OpenUI('ChangeNamePanel', ChangeNameType.NICKNAME))
  }

  onGenderClick(): void {
    withProfile(() => UI.OpenUI('ChangeGenderPanel'))
  }

  onAvatarClick(): void {
    UI.OpenUI('ChooseHeadIconPanel')
  }

  onCityBuffClick(): void {
    UI.OpenUI('CityBuffPanel', CITY_BUFFS)
  }

  onChangeCityClick(): void {
    chooseCity(this.asker)
  }

  onCopyClick(): void {
    EVENT.emit('PlayerIdCopied', ++this.copyCount)
    copyPlayerId()
  }
}
