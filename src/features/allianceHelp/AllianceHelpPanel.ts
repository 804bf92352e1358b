/*
 * Shows the player's own coin request, his daily counts and the members' requests, all read from
 * the alliance data. Taps send a request, and its answer is written back to that data; the panel
 * redraws when it hears one of its two events. The own request has three states, none, waiting and
 * claimable, which decide the buttons at the foot and whether a row of his own heads the list.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Label, Node, ProgressBar } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'
import type { EntryList } from '@/ui/lists'
import { AllianceHelpItem } from './AllianceHelpItem'

/** Names the player's own request: he has one at a time, for coins. */
const OWN_REQUEST = { type: 0, qid: '0' }

/** Coin help: the player asks and claims at the foot, and helps the members in the list. */
export class AllianceHelpPanel extends BaseUI {
  static override readonly hears = hearing<AllianceHelpPanel>({
    AllianceHelpUpdate: 'UpdateView',
    HONOR_UPDATE: 'UpdateView',
  })

  list!: EntryList
  /** Asks for coins. */
  BtnHelp!: Button
  LabBtnHelp!: Label
  /** Lies over the disabled ask button, and explains it. */
  BtnWaitHelp!: Node
  BtnReceive!: Node
  LabHelpCount!: Label
  LabHelpCoin!: Label
  BtnHonorTips!: Node
  LabHonor!: Label
  HonorProgressBar!: ProgressBar
  LabHonorProgress!: Label

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.UpdateView()
  }

  // ── taps ──

  onHelpClick(): void {
    const { Alliance } = DATA.UserData
    // The ask button stays enabled at the limit, so the tap itself has to be turned down here.
    if (this.hasAskedEnough) return tip('110100')
    this.asker.send(RequestId.ALLIANCE_HELP_APPLY, OWN_REQUEST).always(({ data }) => {
      if (!data) return
      tip('110101')
      Alliance.UpdateSelfHelpData(data.selfCoinHelp)
    })
  }

  onReceiveClick(): void {
    const { Alliance } = DATA.UserData
    // Read before sending, because the answer replaces the own request from which this amount
    // comes.
    const coin = this.RewardCoin
    this.asker.send(RequestId.ALLIANCE_HELP_RECEIVE, OWN_REQUEST).always(({ data }) => {
      if (!data) return
      UI.ShowTips(LOCAL.getText('100363') + GameTools.GetLargeNumberShow(coin))
      Alliance.UpdateSelfHelpData(data.selfCoinHelp)
      service('resFly').Bring(this.BtnReceive, { coin })
    })
  }

  onWaitTipsClick(): void {
    tip('110099')
  }

  onHonorTips(): void {
    SimpleDescTips.ShowView(this.BtnHonorTips, LOCAL.getText('110102'))
  }

  onShowMoreMessage(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('101034'), LOCAL.getText('100362'))
  }

  // ── drawing ──

  UpdateView(): void {
    const { Alliance, Resource } = DATA.UserData
    const { SelfHelpData: own, AllianceHelpHonorCount: earned, AllianceHelpHonorMax: cap } = Alliance
    const isClaimable = Alliance.haveAllianceHelp()
    // Set only while the own request exists and can't be claimed yet; a claimable one has the
    // receive button and no row.
    const waiting = own && !isClaimable ? own : null

    this.LabHelpCount.text = `${LOCAL.getText('100350')}(${Alliance.AllianceHelpCount}/${Alliance.AllianceHelpMax})`
    this.LabHelpCoin.text = GameTools.GetLargeNumberShow(this.RewardCoin)
    this.BtnReceive.active = isClaimable
    this.BtnHelp.node.active = !isClaimable
    // Any own request blocks asking again. While it waits, the node switched on below takes the
    // taps and explains why.
    this.BtnHelp.interactable = !own
    this.BtnWaitHelp.active = !!waiting
    this.LabBtnHelp.text = LOCAL.getText(own ? '110094' : this.hasAskedEnough ? '110092' : '110093')

    this.LabHonor.text = String(Resource.Honor)
    this.LabHonorProgress.text = `${earned}/${cap}`
    // 15 of 20 gives 0.75, and 25 of 20 is held at 1. A cap of 0 gives an empty bar instead of a
    // division by zero.
    this.HonorProgressBar.progress = cap > 0 ? Math.min(1, earned / cap) : 0

    const helpList = waiting ? [waiting, ...Alliance.AllianceHelpList] : Alliance.AllianceHelpList
    // The own row is recognised by being the same object as `waiting`. When that is null, no row
    // counts as own.
    this.list.show(helpList, AllianceHelpItem, (row, help) => row.UpdateItem(help, help === waiting))
  }

  /**
   * The amount of the request already made, or what a new one would bring when there is none.
   */
  private get RewardCoin(): number {
    const { SelfHelpData, HelpCoin } = DATA.UserData.Alliance
    return SelfHelpData?.Num ?? HelpCoin
  }

  /**
   * Read afresh on each use, so the caption and the tap check follow the current counts.
   */
  private get hasAskedEnough(): boolean {
    const { AllianceHelpCount, AllianceHelpMax } = DATA.UserData.Alliance
    return AllianceHelpCount >= AllianceHelpMax
  }
}
