/*
 * Fills the labels and gender marks of a profile page from `DATA.UserData` and opens two dialogs.
 * The page keeps no copy of what it shows: `UpdateView` reads the store afresh when the component
 * is enabled and on the events in `hears`. A change made elsewhere therefore shows as soon as one
 * of these events follows it.
 */
import { EventId } from '@/core/const'
import { TPlayerGender } from '@/core/const/profile'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'

const CITY_BUFFS = 2

/** The profile's first page: what others know of the player. `OwnCard` beside it shows his head, name and province. */
export class UserInfoNode extends ComponentBase {
  static override readonly hears = hearing<UserInfoNode>({
    PanelsRenewed: 'UpdateView',
    PlayerInfo_Update: 'UpdateView',
    [EventId.AllianceDataUpdate]: 'UpdateView',
    [EventId.Power_UPDATE]: 'UpdateView',
  })

  LabAliance!: Label
  LabLevel!: Label
  LabPower!: Label
  LabServer!: Label
  LabId!: Label
  femalNode!: Node
  malNode!: Node
  GenderNone!: Node

  override cpnEnable(): void {
    super.cpnEnable()
    this.UpdateView()
  }

  UpdateView(): void {
    const user = DATA.UserData
    // With `||` an empty alliance name falls back to the text too, not just a missing alliance.
    this.LabAliance.text = user.Alliance?.Name || LOCAL.getText('102172')
    this.LabLevel.text = String(user.Level)
    this.LabPower.text = GameTools.GetLargeNumberShow(user.Power ?? 0)
    this.LabServer.text = ` S${user.ServerId}`
    this.LabId.text = user.StrUid
    // Each node is set on every redraw, so the mark of the former gender goes out when another
    // lights up.
    this.femalNode.active = user.Gender === TPlayerGender.Female
    this.malNode.active = user.Gender === TPlayerGender.Male
    this.GenderNone.active = user.Gender === TPlayerGender.Unknow
  }

  onGenderClick(): void {
    withProfile(() => UI.OpenUI('ChangeGenderPanel'))
  }

  onCityBuffClick(): void {
    UI.OpenUI('CityBuffPanel', CITY_BUFFS)
  }
}
