import type { ReportStr } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { SubPackMsgs } from '@/core/const'
import { NBattleReportType } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import type { Label, Node, ScrollView } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UILoadersDelegate } from '@/ui'
import { type MailArgs, MailDetailPanel } from '../detail/MailDetailPanel'
import { contentOf, isFolded, kindOf } from '../kinds'
import { battleLayout, isReadable, isShieldReport, scoutLayout, UNREADABLE } from './layout'
import { isWinner } from './NBattleReportBiz'
import { REPORT_PREFABS, type ReportDetail } from './NBattleReportCommon'
import { ReportColumn } from './ReportColumn'

const NOBODY = { name: '', uid: '', icon: '' }

/** The report of a battle or of a scout, as a column of widgets. */
export class NMailBattlePanel extends MailDetailPanel {
  scrollview!: ScrollView
  content!: Node
  title!: Label
  waiting!: Node
  replayNode!: Node
  shareNode!: Node
  delNode!: Node

  /** Null until the server has answered. Its report may still be missing or too old. */
  private mailDetailData: { reportStr?: ReportStr } | null = null
  private isFromChatLink = false
  /** The opponent as the widgets have named him, for a link in the chat. */
  private opponent = { ...NOBODY }
  private column: ReportColumn | null = null
  /** Counts the mails shown, so that a late answer finds out that the player has paged on. */
  private turn = 0

  override onShow(para: MailArgs): void {
    this.isFromChatLink = para[4] ?? false
    this.column ??= new ReportColumn(this.content)
    this.replayNode.active = this.shareNode.active = this.waiting.active = false
    this.delNode.active = !this.isFromChatLink && !!para[0]
    super.onShow(para)
    const attempt = () => this.tryShowMailContents()
    new UILoadersDelegate(this, attempt, attempt, ...REPORT_PREFABS).load()
  }

  /** A report doesn't change, and the player may have paged on and scrolled. */
  override renew(): void {}

  // ── taps ──

  onReplayClick(): void {
    const reportContent = this.mailDetailData?.reportStr
    if (!this.mailData || !isReadable(reportContent)) return
    const mail = Object.assign(this.mailData, { reportContent })
    withService('battleReplay', replay => this.isOpen && replay(mail))
  }

  ChatShareClick(): void {
    const { mailData: mail, opponent } = this
    const reportStr = this.mailDetailData?.reportStr
    if (!mail || !isReadable(reportStr)) return
    const hasWon = kindOf(mail) === MailType.type_scout ? null : isWinner({ reportStr })
    SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_CHAT_CONTROLLER_CALL, {
      name: 'sendChatLinkBattleMail',
      args: [hasWon, String(DATA.UserData.UID), mail.mailId, opponent.name, opponent.uid, opponent.icon],
    })
  }

  // ── from the widgets ──

  onFMessage_MVC_BATTLE_MAIL_SHARE_VS_NAME({ data }: FMessage<'MVC_BATTLE_MAIL_SHARE_VS_NAME'>): boolean {
    this.opponent.name = data
    return true
  }

  onFMessage_MVC_BATTLE_MAIL_SHARE_ICON({ data }: FMessage<'MVC_BATTLE_MAIL_SHARE_ICON'>): boolean {
    this.opponent.icon = data
    return true
  }

  onFMessage_MVC_BATTLE_MAIL_SHARE_VSUID({ data }: FMessage<'MVC_BATTLE_MAIL_SHARE_VSUID'>): boolean {
    this.opponent.uid = data
    return true
  }

  // ── drawing ──

  /** Here previous and next wrap around the list. */
  protected override drawPager(): void {
    super.drawPager()
    this.preBtn.active = this.nextBtn.active = !this.isFromChatLink && this.mailDatas.length > 1
  }

  protected override ShowDetailData(mail: Mail): void {
    this.mailDetailData = null
    this.opponent = { ...NOBODY }
    this.column?.clear()
    this.scrollview.scrollToTop()
    this.replayNode.active = this.shareNode.active = false
    if (this.isFromChatLink && this.favBtn) this.favBtn.active = false
    this.loadMailDetailData(mail)
  }

  private loadMailDetailData(mail: Mail) {
    const turn = ++this.turn
    const show = (detail?: { reportStr?: ReportStr } | null) => {
      if (!this.isLive() || turn !== this.turn) return
      this.waiting.active = false
      this.mailDetailData = detail ?? null
      this.tryShowMailContents()
    }
    if (isFolded(mail)) {
      this.markShownRead()
      return show({ reportStr: contentOf(mail) as ReportStr })
    }
    this.waiting.active = true
    NET.send(RequestId.MAIL_GETREPORT, { reportId: mail.reportId ?? 0 }, ({ data }) => show(data))
  }

  /** Runs when the report arrives and after each prefab, in whichever order they come. */
  private tryShowMailContents() {
    const { mailData: mail, mailDetailData: detail } = this
    if (!mail || !detail) return
    const report = isReadable(detail.reportStr) ? detail.reportStr : null
    const isScout = kindOf(mail) === MailType.type_scout
    this.title.text = LOCAL.getText(isScout ? scoutTitle(report) : '102296')
    this.replayNode.active = !!report && !isScout && report.battle.fightType !== NBattleReportType.Throne
    this.shareNode.active = !!report && !this.isFromChatLink
    const layout = report ? (isScout ? scoutLayout : battleLayout)(report) : UNREADABLE
    this.column?.show(layout, mail, detail as ReportDetail)
  }
}

const scoutTitle = (report: ReportStr | null) =>
  report && isShieldReport(report) ? 'advanced_scout_01' : '107325'
