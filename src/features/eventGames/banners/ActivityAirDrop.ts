import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ActivityView } from '@/features/activities'
import { UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'

const EXCHANGE_ACTIVITY = 58
/** The row of "data_config" that lists the rules. */
const RULES = 28210

/** The air drop's page: when the crates fall, and the way to their exchange. */
export class ActivityAirDrop extends ActivityView {
  LabState!: Label
  LabTime!: Label

  override cpnEnable(): void {
    super.cpnEnable()
    this.cpnUpdate1000MS()
  }

  /** The page is filled once; afterwards only its clock goes on. */
  override init(activityId: number): void {
    if (activityId !== this.activityId) super.init(activityId)
  }

  override cpnUpdate1000MS(): void {
    const now = DATA.ServerTime
    const { Start = 0, End = 0 } = DATA.UserData.AirDropData
    const [state, until] =
      Start > now ? ['deploy_002', Start] : End > now ? ['deploy_003', End] : ['deploy_004', now]
    this.LabState.text = LOCAL.getText(state)
    this.LabTime.text = GameTools.getSimpleTimeShow(until - now, true)
  }

  onGoToClick(): void {
    withProfile(() => UI.OpenUI('AirDropExchangePanel', EXCHANGE_ACTIVITY))
  }

  onInfoClck(): void {
    UI.OpenUI('IntroductingPanel', RULES)
  }
}
