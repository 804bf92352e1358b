import { DialogContentComponent } from '@/display/component'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'

/** The refugees' rescue. The rebels in their camps drop boxes of skill books. */
const RESCUE_ACTIVITY = 59

/** Leads to the three places where skill books come from. */
export class HeroSkillObtainPop extends DialogContentComponent {
  goResearch(): void {
    UI.OpenUI('HeroRecruitPopup', { goSkill: true })
    this.close()
  }

  goRescue(): void {
    if (!service('activity').getActivityByActivityId(RESCUE_ACTIVITY)) return tip('skin_get_toast_002')
    UI.OpenUI('ActivityPanel', { activityId: RESCUE_ACTIVITY })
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
