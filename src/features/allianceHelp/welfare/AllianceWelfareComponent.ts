import { SceneName } from '@/boot/scenes'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { isAt } from '@/ui/slots'
import { allianceHelp } from '../allianceHelp'
import type { WelfareCard } from './WelfareCard'

const { Help, FakeGift } = AllianceWelfareType

/** Pixels that the small map takes on the left. */
const SMALL_MAP = 150

/** A strip on the main screen that shows while its kind of welfare waits to be claimed. */
export class AllianceWelfareComponent extends ComponentBase {
  static override readonly hears = hearing<AllianceWelfareComponent>({
    AllianceHelpUpdate: 'initView',
    AllianceFakeGiftUpdate: 'initView',
  })

  showType: AllianceWelfareType = Help
  /** All that shows. The component's own node stays active, so that it goes on listening. */
  totalNode!: Node
  card!: WelfareCard

  override cpnLoad(): void {
    if (isAt(SceneName.WORLD)) this.node.x += SMALL_MAP
  }

  override cpnEnable(): void {
    this.initView()
  }

  initView(): void {
    const alliance = service('alliance')
    this.totalNode.active =
      this.showType === FakeGift ? alliance.haveAllianceFakeGift() : alliance.haveAllianceHelp()
    if (this.totalNode.active) this.card.draw(this.showType)
  }

  onClickRewardBtn(): void {
    if (this.showType === FakeGift) UI.OpenUI('AllianceWelfarePanel', FakeGift)
    else if (DATA.UserData.Alliance.isInAlliance()) allianceHelp.ShowView()
  }
}
