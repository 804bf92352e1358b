import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'

const THRONE_TILE = { x: 256, y: 512 }

/** The throne war's page in the activity hub. */
export class ActivityThroneComponent extends ComponentBase {
  static override readonly hears = hearing<ActivityThroneComponent>({ StoreRenewed: 'draw' })

  state!: Label
  time!: Label
  nodePeace!: Node
  playerIcon!: Avatar
  playerName!: Label

  /** When the state that the card names ends: the clock must not go on to the end of the next one. */
  private phaseEnd = 0

  override cpnEnable(): void {
    this.draw()
  }

  /** The card shows the state of this moment; only its clock goes on. */
  draw(): void {
    const { IsFight, NextTime, KingUid, PlayerInfo: king } = DATA.UserData.ThroneData
    this.phaseEnd = NextTime
    this.state.text = LOCAL.getText(IsFight === 1 ? 'kingdom_008' : 'kingdom_007')
    this.nodePeace.active = IsFight === 0
    this.playerName.text = king.getDisplayName()
    if (KingUid) this.playerIcon.show(king.getDisplayAvatarUrl())
    else this.playerIcon.showNobody()
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    this.time.text = GameTools.getSimpleTimeShow(this.phaseEnd - DATA.ServerTime)
  }

  onRankClick(): void {
    UI.OpenUI('ThroneRankPopup')
  }

  onHistoryClick(): void {
    UI.OpenUI('ThronePastKingsPopup')
  }

  onInfoClick(): void {
    UI.OpenUI('ThroneHelpPopup')
  }

  onGotoClick(): void {
    // First, because a player without a city is offered a place for it.
    UI.CloseAllUI()
    service('worldTodo').gotoWorldAndDo('MOVE_TO', { ...THRONE_TILE, s: DATA.UserData.ServerId, mark: true })
  }
}
