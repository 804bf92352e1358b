/*
 * Shows one science in full and sends what the player taps on it. onShow keeps the record and
 * refreshView draws everything from it. A tap sends its request through the asker or the donor;
 * the reply changes the store and emits an event, on which refreshDonateView takes the current
 * record by its id and draws again. Between events a tick each second writes the wait for the next
 * donation or the time left of the level-up. Which blocks show depends on whether the science is
 * open, rising or at its top level.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  AllianceAuthorityType,
  type AllianceScienceItemData,
  AllianceScienceItemStatus,
} from '@/data/alliance'
import type { Label, Node, ProgressBar, RichText } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'
import type { AllianceScienceItem } from './AllianceScienceItem'
import { AllianceScienceNet, Donation } from './AllianceScienceNet'
import { Donor, donationEnergy } from './Donor'

const { FunctionKey } = GameDefine

/** Honour up to this is written in full. */
const MOST_IN_FULL = 999_999

/**
 * Looked up anew on each call, since the store belongs to the alliance record, which can be
 * replaced while the view is open.
 */
const records = () => DATA.UserData.Alliance.scienceData
/**
 * Called after a tap on either donation button, even if that tap only brought a tip about missing
 * gold or coins.
 */
const dropAdvice = () => service('tutorial').removeNPCTalk('e_PeltoEventType_AlaScience')

/** One science: members donate to it, officers recommend it and start its level-up. */
export class AllianceSciencePopupView extends BaseUI {
  static override readonly hears = hearing<AllianceSciencePopupView>({
    AllianceScienceDonate: 'refreshDonateView',
    AllianceScienceRecommend: 'refreshDonateView',
    AllianceUpLevelScience: 'refreshDonateView',
    AllianceScienceDone: 'refreshDonateView',
    HONOR_UPDATE: 'drawHonour',
  })

  scienceItem!: AllianceScienceItem
  labName!: Label
  labDesc!: Label
  btnUpLevel!: Node
  /** Recommends the science. */
  btnTuiJian!: Node

  proNode!: Node
  labExpTitle!: Label
  processExp!: ProgressBar
  labExp!: Label
  imgUp!: Node
  labMax!: Node
  labLock!: Label
  currendLabEffect!: Label
  nextNodeEffect!: Node
  nextLabEffect!: Label

  /** Shows while the level rises, with the button that finishes it. */
  upLevelNode!: Node
  lastTime!: Label
  labDoneCost!: Label
  /** What one donation gives. */
  donatenNode!: Node
  getExp!: Label
  getSorce!: Label
  btnSure!: Node
  /** Holds both donation buttons, and the coin donations left. */
  donateButtons!: Node
  labDiamondCost!: Label
  labGoldCost!: Label
  labGoldCount!: Label
  labGoldTime!: RichText

  BtnHonor!: Node
  proBar!: ProgressBar
  labHonorExp!: Label
  labHonor!: Label

  /**
   * Set by onShow before anything is drawn, and exchanged by refreshDonateView.
   */
  private data!: AllianceScienceItemData
  private readonly donor = new Donor(this)
  private readonly asker = new Asker(this)

  override onShow([science]: [science: AllianceScienceItemData]): void {
    this.data = science
    this.refreshView()
  }

  /** The device's back key doesn't close it. */
  override onKeyDown(): void {}

  override cpnUpdate1000MS(): void {
    if (this.donateButtons.active) this.drawDonationsLeft()
    // drawActions sets this flag, so the countdown is skipped for a science that isn't rising.
    if (!this.upLevelNode.active) return
    if (this.secondsLeft > 0) return this.drawTimeLeft()
    // The new level arrives with the server's push.
    this.data.status = AllianceScienceItemStatus.Normal
    this.refreshView()
  }

  /** The store replaces a record when it changes. */
  refreshDonateView(): void {
    // If the store doesn't find the id, the old record stays, so that there is still something to
    // draw.
    this.data = records().getScienceItemDataByGroupId(this.data.sid) ?? this.data
    this.refreshView()
  }

  override renew(): void {
    this.refreshDonateView()
  }

  // ── taps ──

  clickUpLelvel(): void {
    if (!this.data.isUpLevel()) return tip('100399')
    // Nothing changes on the tap itself: the view redraws once the reply is stored and its event
    // is heard.
    this.asker.through(settled => AllianceScienceNet.uplevelScience(this.data.sid, settled), 'start')
  }

  clicktuijian(): void {
    this.asker.through(settled => AllianceScienceNet.AllianceRecommend(this.data.sid, settled), 'advice')
  }

  clickDone(): void {
    // The price comes from the time left at the tap, not from the label, which is up to a tick
    // old.
    if (DATA.UserData.Resource.Gold < GameTools.GetCDGold(this.secondsLeft)) return tip('100400')
    this.asker.through(settled => AllianceScienceNet.uplevelScienceDone(this.data.sid, settled), 'finish')
  }

  /**
   * In the names of this view "diamond" stands for gold and "gold" for coins: this method checks
   * and spends gold, clickGoldDonate coins.
   */
  clickDiamondDonate(): void {
    // The donor ignores such a tap as well, but without this check a double tap could still bring
    // up a tip.
    if (this.donor.isBusy) return
    if (DATA.UserData.Resource.Gold < records().getCostDiamond()) tip('100400')
    else this.donor.donate(this.data.sid, Donation.Gold)
    dropAdvice()
  }

  clickGoldDonate(): void {
    if (this.donor.isBusy) return
    const { UserData } = DATA
    // The order matters. Too few coins end in a tip, whatever else holds. A visible wait means
    // that no regular donation is left, and opens the confirmation if that function is on. In the
    // other cases the donation is sent.
    if (UserData.Resource.Coin < records().getCostCoin()) tip('100323')
    else if (this.labGoldTime.node.active && UserData.FunctionOn(FunctionKey.unlimited_league_donate))
      UI.OpenUI('AllianceDonateConfirmPanel', this.data)
    else this.donor.donate(this.data.sid, Donation.Coins)
    dropAdvice()
  }

  clickGo(): void {
    this.close()
  }

  onHonorTips(): void {
    SimpleDescTips.ShowView(this.BtnHonor, LOCAL.getText('alliance_honour_tip'))
  }

  // ── drawing ──

  private get secondsLeft(): number {
    // A missing time becomes 0, so that the comparisons and the price get a number.
    return this.data.getUpLevelLastTime() ?? 0
  }

  private refreshView() {
    this.drawScience()
    this.drawProgress()
    this.drawActions()
    this.drawHonour()
  }

  private drawScience() {
    const { data } = this
    // Despite its name isLock() is true for an open science, hence the local name in the drawing
    // methods.
    const isOpen = data.isLock()
    this.scienceItem.refreshView(data)
    this.labName.text = data.getName()
    this.labDesc.text = data.getDesc()
    // Takes an open science that is ready, and a player with the right to start level-ups.
    this.btnUpLevel.active = isOpen && data.isUpLevel() && records().isEdit(AllianceAuthorityType.UpScience)
    this.btnTuiJian.active =
      isOpen && !data.isRecommend() && records().isEdit(AllianceAuthorityType.RecommendScience)
    this.currendLabEffect.text = data.getCurrentEffect()
    this.nextNodeEffect.active = !data.isMaxLevel()
    this.nextLabEffect.text = data.getNextEffect() ?? ''
  }

  private drawProgress() {
    const { data } = this
    const isOpen = data.isLock()
    this.labLock.node.active = !isOpen
    this.labLock.text = data.getUnLockString()
    // An open science shows either the top mark or the progress; a closed one shows its unlock
    // text instead.
    this.labMax.active = isOpen && data.isMaxLevel()
    this.proNode.active = isOpen && !data.isMaxLevel()
    this.imgUp.active = isOpen && !data.isMaxLevel() && data.isUpLevel()
    this.labExpTitle.text = LOCAL.getText('102557') + data.lv
    this.processExp.progress = data.getExpProgress()
    this.labExp.text = `${data.exp}/${data.getMaxExp()}`
  }

  private drawActions() {
    const { data } = this
    const isOpen = data.isLock()
    this.btnSure.active = !isOpen
    // isStatus() is false while the level rises, so this block and the next exclude each other. A
    // closed science shows neither.
    this.upLevelNode.active = isOpen && !data.isStatus()
    this.donatenNode.active = isOpen && data.isStatus()
    // At the top level the gains stay in view but the buttons go, and with them the tick's redraw
    // of the donations left.
    this.donateButtons.active = this.donatenNode.active && !data.isMaxLevel()
    this.getExp.text = String(data.getDonateExp())
    this.getSorce.text = String(data.getDonateScore())
    this.labDiamondCost.text = String(records().getCostDiamond())
    this.labGoldCost.text = GameTools.GetLargeNumberShow(records().getCostCoin())
    this.drawDonationsLeft()
    if (this.upLevelNode.active) this.drawTimeLeft()
  }

  private drawTimeLeft() {
    this.lastTime.text = GameTools.getSimpleTimeShow(this.secondsLeft)
    this.labDoneCost.text = String(GameTools.GetCDGold(this.secondsLeft))
  }

  private drawDonationsLeft() {
    const energy = donationEnergy()
    const [points, wait] = [energy?.Point ?? 0, energy?.NextPointRecoverTime ?? 0]
    this.labGoldCount.node.active = points > 0
    // clickGoldDonate reads this flag to learn that no regular donation is left, so it has to
    // follow the points.
    this.labGoldTime.node.active = points <= 0
    // With 3 points the count shows. With 0 points and a wait of 90 the time shows; with no wait
    // either, the label keeps its last text.
    if (points > 0) this.labGoldCount.text = LOCAL.getText('100392') + points
    // The text closes the colour tag.
    else if (wait > 0)
      this.labGoldTime.text = `<color=#00c813>${GameTools.getSimpleTimeShow(wait)}${LOCAL.getText('110192')}`
  }

  drawHonour(): void {
    const { Alliance, Resource } = DATA.UserData
    const [earned, cap] = [records().donateDailyHonor, Alliance.getAllianceScienceScore()]
    this.labHonorExp.text = `${earned}/${cap}`
    // A cap of 0 gives an empty bar instead of a division by zero. Earning 150 of 100 fills the
    // bar and no more, while the label says 150/100.
    this.proBar.progress = cap > 0 ? Math.min(1, earned / cap) : 0
    this.labHonor.text =
      Resource.Honor > MOST_IN_FULL ? GameTools.GetLargeNumberShow(Resource.Honor) : String(Resource.Honor)
  }
}
