import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { FWSComponent } from '@/display/component'
import type { Node } from '@/engine'
import { PlatformCommon } from '@/platform'
import { CONFIRM } from '@/ui'

const { Names, send } = MvcMsgs

/** The button that films the screen, in an edition whose platform can. It changes only when the recorder reports. */
export class RecordUIComponent extends FWSComponent {
  /** The main screens of the island and of the world map share one recording. */
  static recordingFlag = false
  recordLabel!: Node

  override cpnEnable(): void {
    this.recordLabel.active = RecordUIComponent.recordingFlag
  }

  onRecordClick(): void {
    send(RecordUIComponent.recordingFlag ? Names.MVC_Record_Stop : Names.MVC_Record_Start)
  }

  onFMessage_MVC_Record_OnStart(): boolean {
    if (PlatformCommon.enabledUseRecordShare) this.recordLabel.active = RecordUIComponent.recordingFlag = true
    return true
  }

  onFMessage_MVC_Record_OnStop({ data: hasVideo }: MvcMsgs.Message<'MVC_Record_OnStop'>): boolean {
    if (!PlatformCommon.enabledUseRecordShare) return true
    this.recordLabel.active = RecordUIComponent.recordingFlag = false
    if (hasVideo) this.askWhatToDo()
    return true
  }

  private askWhatToDo() {
    CONFIRM.ask({
      content: LOCAL.getText('pubilc170'),
      title: LOCAL.getText('pubilc169'),
      delegate: this,
      sureCallBack: () => send(Names.MVC_Record_Share),
      cancelCallBack: () => send(Names.MVC_Record_SaveAlbum),
      btnSureString: LOCAL.getText('public180'),
      btnCancleString: LOCAL.getText('public181'),
      closeWithCancelCallback: false,
    })
  }
}
