import { DialogContentComponent } from '@/display/component'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'

/** Its shop has boxes of skill books. */
const AIR_DROP_ACTIVITY = 58

/** Leads to the three places where skill books come from. */
export class HeroSkillObtainPop extends DialogContentComponent {
  goResearch(): void {
    UI.OpenUI('HeroRecruitPopup', { goSkill: true })
    this.close()
  }

  goAirDrop(): void {
    if (!service('activity').getActivityByActivityId(AIR_DROP_ACTIVITY)) return tip('skin_get_toast_002')
    UI.OpenUI('ActivityPanel', { activityId: AIR_DROP_ACTIVITY })
    this.close()
  }

  goExchange(): void {
    UI.OpenUI('heroChipExchangePop')
    this.close()
  }

  private close() {
    UI.CloseUI('heroSkillObtainPop')
  }
}
