import type { Mail } from '#/protocol/mail'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { actsOn, type Label, type Node } from '@/engine'
import { BaseUI, findPanel, tip, UI } from '@/ui'
import { claim, drop, type Flight, keep, markRead, offerToClaim } from '../actions'
import {
  GetUIPanelInfoByData,
  hasUnclaimedReward,
  isFavorite,
  isFolded,
  isForThisPlatform,
  isUnread,
  openMail,
} from '../kinds'

export type MailArgs = [
  mail?: Mail,
  /** The list to page through. */
  mails?: Mail[],
  gathered?: Mail[] | null,
  /** The scout mails, or the throne mails for a mail of that kind. */
  scouted?: Mail[] | null,
  isFromChatLink?: boolean,
]

/** The base of every panel that shows one row of the mailbox: it pages, marks as read, deletes and saves. */
export class MailDetailPanel extends BaseUI {
  preBtn!: Node
  nextBtn!: Node
  pageIndexLabel!: Label
  favBtn: Node | null = null

  protected mailData: Mail | null = null
  protected mailDatas: Mail[] = []
  /** The place of the mail in `mailDatas`, or -1. */
  protected curIndex = -1
  protected readonly shareTip: string = '100129'
  /** False for a mail that was opened from outside the mailbox. */
  protected leadsBack = true
  private isClosed = false

  override onShow(para: MailArgs): void {
    super.onShow(para)
    const [mail = null, mails] = para
    this.mailData = mail
    // After a new login the list may hold a newer record of the same mail.
    this.mailDatas = (mails ?? []).map(one => (mail && sameId(one.mailId, mail.mailId) ? mail : one))
    this.curIndex = mail ? this.mailDatas.indexOf(mail) : -1
    this.leadsBack = mail?.isback !== 0
    // The flag holds for this opening only: the record stays in the store.
    delete mail?.isback
    if (mails) this.UnRead()
    this.draw()
  }

  /** The player may have paged on. */
  override renew(): void {
    const shown = this.mailData
    if (!shown) return
    this.mailData = DATA.UserData.GetMail(shown.mailId) ?? shown
    if (this.curIndex >= 0) this.mailDatas[this.curIndex] = this.mailData
    this.draw()
  }

  // ── taps ──

  PreClick(): void {
    this.turnTo(this.curIndex <= 0 ? this.mailDatas.length - 1 : this.curIndex - 1)
  }

  NextClick(): void {
    this.turnTo((this.curIndex + 1) % this.mailDatas.length)
  }

  /** Offers to claim in place of deleting while a reward waits. */
  DelClick(): void {
    const mail = this.mailData
    if (!mail) return
    const mails = this.mailsShown(mail)
    const unclaimed = mails.filter(hasUnclaimedReward)
    if (unclaimed.length > 0) offerToClaim(unclaimed, this, () => this.claim(unclaimed))
    else drop(mails, () => this.leaveOut(mail))
  }

  FavoriteClick(): void {
    const mail = this.mailData
    if (!mail || isFavorite(mail)) return
    keep(mail, () => {
      tip('100140')
      this.leaveOut(mail)
    })
  }

  ShareClick(): void {
    tip(this.shareTip)
  }

  /** The close button. The back key only calls `close`. */
  CloseUI(): void {
    this.close()
    if (this.leadsBack) this.goBack()
  }

  override close(): void {
    this.isClosed = true
    super.close()
  }

  // ── for subclasses ──

  protected ShowDetailData(_mail: Mail): void {}

  /** What the delete button removes. */
  protected mailsShown(mail: Mail): Mail[] {
    return [mail]
  }

  protected goBack(): void {
    UI.OpenUI('MailPanel')
  }

  /** Folded mails are marked by their lists. */
  protected UnRead(): void {
    if (this.mailData && !isFolded(this.mailData)) this.markShownRead()
  }

  protected markShownRead(): void {
    if (this.mailData && isUnread(this.mailData)) markRead([this.mailData])
  }

  /** Whether paging onto this mail stays in this panel. */
  protected canShow(mail: Mail): boolean {
    return findPanel(GetUIPanelInfoByData(mail)) === this.dataInfo
  }

  /** Shows `mailData` here, or hands it on to the panel of its kind. */
  protected ShowData(): void {
    const mail = this.mailData
    if (!mail) return
    if (this.canShow(mail)) {
      this.draw()
      this.UnRead()
    } else {
      this.CloseUI()
      openMail(mail)
    }
  }

  /** Previous and next end with the list. */
  protected drawPager(): void {
    const { curIndex, mailDatas } = this
    this.preBtn.active = curIndex > 0
    this.nextBtn.active = curIndex >= 0 && curIndex < mailDatas.length - 1
    this.pageIndexLabel.text = mailDatas.length > 0 ? `${curIndex + 1}/${mailDatas.length}` : ''
  }

  protected claim(mails: Mail[], flight?: Flight): void {
    if (mails.every(isForThisPlatform)) claim(mails, flight)
    else tip('mail_charge_reward_tip001')
  }

  protected get isOpen(): boolean {
    return this.isLive() && !this.isClosed
  }

  // ── paging ──

  private draw() {
    this.drawPager()
    const mail = this.mailData
    if (this.favBtn) this.favBtn.active = !!mail && !isFavorite(mail)
    if (mail) this.ShowDetailData(mail)
  }

  private turnTo(index: number) {
    const mail = this.mailDatas[index]
    if (!mail) return
    this.curIndex = index
    this.mailData = mail
    this.ShowData()
  }

  /** Drops a deleted mail from the pages. The player may have paged on since the request. */
  private leaveOut(mail: Mail) {
    if (!this.isOpen) return
    // A login may have replaced the records since the request.
    const isLeaving = (one: Mail | null) => sameId(one?.mailId, mail.mailId)
    this.mailDatas = this.mailDatas.filter(one => !isLeaving(one))
    if (isLeaving(this.mailData)) {
      // The next mail comes under the finger. Who pages by himself may tap on at once.
      actsOn(this, this.mailDatas)
      return this.RefreshData()
    }
    this.curIndex = this.mailDatas.indexOf(this.mailData!)
    this.drawPager()
  }

  /** Shows the mail that took the place of the one that left. */
  private RefreshData() {
    const last = this.mailDatas.length - 1
    if (last < 0) this.CloseUI()
    else this.turnTo(Math.max(0, Math.min(this.curIndex, last)))
  }
}
