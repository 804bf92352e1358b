import type { Mail } from '#/protocol/mail'
import { EventId } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import type { Button, Node, Toggle } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { ask, claim, DELETE_ALL, drop, markRead, offerToClaim } from '../actions'
import { hasUnclaimedReward, isForThisPlatform, isUnread, kindOf, openMail, rowsOf } from '../kinds'
import { MailItem } from './MailItem'

const TIP_DELAY = 0.2

/** The mailbox: four tabs, the rows of one of them, and the buttons that act on all its mails. */
export class MailPanel extends BaseUI {
  static override readonly hears = hearing<MailPanel>({
    UpdateMailList: 'UpdateView',
    UpdateSingleMail: 'UpdateView',
    UpdateMailData: 'redraw',
  })

  /** In the order of the tabs. */
  static readonly maiTypes = [
    MailType.type_system,
    MailType.type_war,
    MailType.type_alliance,
    MailType.type_store,
  ]
  /** The index of the tab shown, or last shown. */
  static DefaultToggle = 0

  toggles!: Toggle[]
  redPoints!: Node[]
  list!: EntryList
  delAllBtn!: Button
  readAllBtn!: Button

  /** Opens on the first tab with unread mail. */
  override onShow(para: []): void {
    super.onShow(para)
    const unread = MailPanel.maiTypes.findIndex(hasUnread)
    if (unread >= 0) MailPanel.DefaultToggle = unread
    this.toggles[MailPanel.DefaultToggle]!.isChecked = true
    this.UpdateView()
  }

  override renew(): void {
    this.redraw()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    this.scheduleOnce(() => GameTools.showMiniProTip(this.node), TIP_DELAY)
  }

  // ── taps ──

  ToggleCheck(): void {
    MailPanel.DefaultToggle = this.toggles.findIndex(toggle => toggle.isChecked)
    this.UpdateView()
  }

  ReadAll(): void {
    this.GetRewardPanel()
    markRead(this.mails.filter(isUnread), listAnew)
  }

  DelAll(): void {
    // The question is about these mails, not about those that arrive while it is open.
    const { mails } = this
    const claimable = mails.filter(isClaimable)
    if (claimable.length > 0) offerToClaim(claimable, this, () => this.GetRewardPanel())
    else if (mails.length > 0) ask(DELETE_ALL, this, () => this.SurDel(mails))
  }

  private SurDel(mails: Mail[]) {
    drop(
      mails.filter(mail => DATA.UserData.canDelete(mail)),
      listAnew,
    )
  }

  private GetRewardPanel() {
    claim(this.mails.filter(isClaimable), { from: () => this.delAllBtn.node }, listAnew)
  }

  // ── drawing ──

  /** Lists the tab from its top. */
  UpdateView(): void {
    this.redraw()
    this.list.scrollTo(0)
  }

  /** Keeps the scroll position. */
  redraw(): void {
    for (const [i, tab] of MailPanel.maiTypes.entries()) this.redPoints[i]!.active = hasUnread(tab)
    const { mails } = this
    this.delAllBtn.interactable = mails.length > 0
    this.readAllBtn.interactable = mails.some(mail => isUnread(mail) || isClaimable(mail))
    const unreadKinds = new Set(mails.filter(isUnread).map(kindOf))
    const open = (mail: Mail) => {
      this.close()
      openMail(mail)
    }
    this.list.show(rowsOf(mails), MailItem, (row, mail) => row.UpdateItem(mail, unreadKinds, open))
  }

  /** All mails of the tab, those in folded rows included. */
  private get mails(): Mail[] {
    return DATA.UserData.MailList(MailPanel.maiTypes[MailPanel.DefaultToggle]!)
  }
}

/** After a change to a whole tab the mailbox shows it from its top, if it is still open. */
const listAnew = () => EVENT.emit(EventId.UpdateMailList)

const hasUnread = (tab: MailType) => DATA.UserData.MailList(tab).some(isUnread)
const isClaimable = (mail: Mail) => hasUnclaimedReward(mail) && isForThisPlatform(mail)
