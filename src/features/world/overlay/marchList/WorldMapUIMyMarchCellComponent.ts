/*
 * Shows one march in a list entry and handles the clicks on it. setMarch stores the id and fills
 * in what stays fixed, then calls the update that runs every second for the button, the background
 * and the progress. The march is looked up by its id on each use, so a march that has ended simply
 * makes the methods stop early. The button speeds the march up, recalls it, or offers to cancel
 * the rally it leads, depending on its state at the click.
 */
import { GameDefine } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { MarchState, MarchType } from '@/core/world'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { ButtonLooks, Label, Node, ProgressBar, SpriteFrame } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, type KeyButton } from '@/ui/controls'
import { MARCHES } from '../../marches/Marches'
import type { MarchRecord } from '../../marches/MarchRecord'
import { checkMarchGathering, gatheringOf, shareOfLeg } from '../../marches/progress'
import { WorldMarchController as rules } from '../../marches/WorldMarchController'

const { AIR_DROP, AIR_DROP_INTERCEPT, AIR_DROP_TRANSPORT } = MarchType

/** One of the player's marches: what it does, how long that takes, and a button to hurry or recall it. */
export class WorldMapUIMyMarchCellComponent extends ComponentBase {
  typeLevel!: Label
  targetLabel!: Label
  ProgressBar!: ProgressBar
  ProgressLabel!: Label
  bg1!: Node
  /** Marks a rally that is assembled. */
  bg2!: Node
  btnMarchSpeedUp!: KeyButton
  btnText!: Label
  actionFaces!: Record<'speedUp' | 'recall', ButtonLooks<SpriteFrame>>
  marchId = ''
  private readonly asker = new Asker(this)

  private get march() {
    return MARCHES.march.get(this.marchId)
  }

  setMarch(marchId: string): void {
    this.marchId = marchId
    const { march } = this
    if (!march) return
    const { marchType, marchState, target_tx, target_ty } = march
    const returns = marchState === MarchState.RETURNING
    this.typeLevel.text = LOCAL.getText(kindOf(march))
    this.targetLabel.text = returns ? '' : LOCAL.getText('march_place', target_tx, target_ty)
    // A transport or an interception can't be hurried or recalled on its way out, only hurried or
    // recalled while it returns.
    this.btnMarchSpeedUp.interactable =
      returns || (marchType !== AIR_DROP_INTERCEPT && marchType !== AIR_DROP_TRANSPORT)
    // Hidden first, because an entry given another march may still show the old bar; the update
    // below shows it again if there is progress.
    this.ProgressBar.node.active = false
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const { march } = this
    // Set before the check for a missing march, so exactly one of the two backgrounds shows even
    // then.
    this.bg2.active = march?.marchState === MarchState.RALLY_ASSEMBLED
    this.bg1.active = !this.bg2.active
    if (!march) return
    const canSpeedUp = rules.CanSpeedUp(march.marchState)
    this.btnText.text = LOCAL.getText(canSpeedUp ? '102211' : '102718')
    this.btnMarchSpeedUp.repaint(this.actionFaces[canSpeedUp ? 'speedUp' : 'recall'])
    // The order counts: gathering with known figures comes first, then an occupying or gathering
    // march without them, which has no time to show. Only what is left is on a leg with an end
    // time.
    const gathering = gatheringOf(march)
    if (gathering)
      this.showProgress(gathering.share, GameTools.getSimpleTimeShow(gathering.secondsLeft, true))
    else if (march.marchState === MarchState.OCCUPY || checkMarchGathering(march))
      this.ProgressBar.progress = 0
    else this.showProgress(shareOfLeg(march), GameTools.getSimpleTimeShow(march.endTime - DATA.ServerTime))
  }

  /** Shows the march on the map, with its details if its army is on the road. */
  btnClick(): void {
    const { march, marchId } = this
    if (!march) return
    if (march.armyNode) return void send('WorldMapShowMarchDetail', marchId)
    // Cleared for a march that isn't shown, so that the id of an earlier click doesn't linger.
    MARCHES.clickUIMyMarchId = rules.isShown(march) ? marchId : ''
    send('WorldMapSetPointView', rules.getCurMarchProgress(march).curPos)
  }

  onSpeedUpClick(): void {
    // The switch for speeding up comes first, so while it is off the button doesn't recall either.
    if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.march_speedup)) return tip('100599')
    const { march } = this
    if (!march) return
    if (rules.CanSpeedUp(march.marchState)) return UI.OpenUI('WorldMarchSpeedUp', march)
    // An assembled rally concerns its other members too, so it is cancelled as a whole after a
    // question instead of being recalled like a single march.
    const leadsRally =
      march.marchState === MarchState.RALLY_ASSEMBLED && march.marchType === MarchType.ALLIANCE_RALLY_BATTLE
    if (leadsRally) offerToCancelRally(march)
    else this.recall()
  }

  private recall() {
    // The tip waits for the reply and appears only if the recall succeeded.
    this.asker.send(RequestId.RECALL_MARCH, { marchId: this.marchId }).always(({ ok }) => ok && tip('100598'))
  }

  private showProgress(share: number, timeLeft: string) {
    this.ProgressBar.node.active = true
    this.ProgressBar.progress = share
    this.ProgressLabel.text = timeLeft
  }
}

function kindOf(march: MarchRecord): string {
  // Comes first, so that an air drop march on its way home is shown as returning.
  if (march.marchState === MarchState.RETURNING) return '110144'
  if (march.marchType === AIR_DROP || march.marchType === AIR_DROP_TRANSPORT) return 'deploy_025'
  return checkMarchGathering(march) ? '110145' : '112047'
}

function offerToCancelRally({ marchId }: MarchRecord) {
  // The request needs the team's id, which the march isn't asked for here, so the rally is found
  // through the member who has this march. It may be gone by the time of the click.
  const rally = DATA.UserData.AllianceAssemlbyDatas.find(({ members }) =>
    members.some(member => sameId(member.marchId, marchId)),
  )
  if (!rally) return tip('rally_gone')
  // Nothing is sent here: the request goes out only from the callback handed to the dialog.
  service('confirm').ShowView(
    LOCAL.getText('assembly_returnarmysureinfo1'),
    LOCAL.getText('assembly_cancel'),
    NET,
    () => NET.send(RequestId.ALLIANCE_Assembly_Cancel, { teamId: rally.teamId }),
  )
}
