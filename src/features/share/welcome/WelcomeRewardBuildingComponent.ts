import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { UI } from '@/ui'

/** The stranded ship that holds the welcome reward. */
export class WelcomeRewardBuildingComponent extends ComponentBase {
  showWelcomeReward(): void {
    if (!service('welcomeReward').isGetWelcomeReward()) UI.OpenUI('WelcomeRewardPanel')
  }
}
