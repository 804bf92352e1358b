import { MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Node } from '@/engine'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'

/** The one poster that leads on, and the activity that it leads to. */
const FESTIVAL_BOSS = 68
const FESTIVAL_TASKS = 67

/** The poster of the festival's boss. */
export class ActivityMasterHagenPrefab extends ActivityView {
  bottomNode!: Node

  goClick(): void {
    MvcMsgs.send(MvcMsgs.Names.MVC_ACTIVITY_SET_SOME_ACTIVITY, FESTIVAL_TASKS)
  }

  openDetail(): void {
    const textId = this.activityId === FESTIVAL_BOSS ? 'activitybannerDes_68' : 'summer_activity016'
    MessageInfoPanel.ShowView(LOCAL.getText(textId), LOCAL.getText('festivalActivities'))
  }

  protected override open({ id, bannerTittle }: ActivityConfig): void {
    this.banner?.showTexts(bannerTittle, '')
    this.bottomNode.active = id === FESTIVAL_BOSS
  }
}
