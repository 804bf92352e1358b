import { ChangeNameType } from '@/core/const/profile'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { PlatformCommon } from '@/platform'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import { withProfile } from '@/ui/withProfile'
import { chooseCity, provinceName } from './changeCity'

/** The player's own head, name and province with the buttons that change them, in the profile and the account hub. */
export class OwnCard extends ComponentBase {
  static override readonly hears = hearing<OwnCard>({
    StoreRenewed: 'UpdateView',
    PlayerInfo_Update: 'UpdateView',
    WorldIdUpdate: 'UpdateView',
  })

  PlayerIcon!: Avatar
  LabName!: Label
  LabCity!: Label
  BtnChangeCity!: Node

  private readonly asker = new Asker(this)
  /** Since the card was made: a hidden way to the developer's switches counts the taps. */
  private copyCount = 0

  override cpnEnable(): void {
    this.UpdateView()
  }

  UpdateView(): void {
    const { ICONURL, UsingHeadFrame, Name, WorldCoord } = DATA.UserData
    this.PlayerIcon.show(ICONURL.trim(), UsingHeadFrame)
    this.LabName.text = Name
    this.LabCity.text = provinceName()
    this.BtnChangeCity.active = WorldCoord.x > 0 && WorldCoord.y > 0
  }

  onFMessage_MVC_HEADFRAMES_VIEW_REFRESH(): boolean {
    this.UpdateView()
    return true
  }

  onAvatarClick(): void {
    UI.OpenUI('ChooseHeadIconPanel')
  }

  onRenameClick(): void {
    withProfile(() => UI.OpenUI('ChangeNamePanel', ChangeNameType.NICKNAME))
  }

  onChangeCityClick(): void {
    chooseCity(this.asker)
  }

  onCopyClick(): void {
    EVENT.emit('PlayerIdCopied', ++this.copyCount)
    PlatformCommon.setClipboardData({ data: DATA.UserData.StrUid, success: () => tip('110009') })
  }
}
