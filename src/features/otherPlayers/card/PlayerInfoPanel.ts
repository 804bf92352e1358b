/*
 * Draws the card in two steps: the buttons come at once from what is known locally, while name,
 * level, alliance and picture wait for the server's answer. Until that answer sets `_baseInfo`,
 * taps on the alliance and block buttons do nothing. Changes to friends or to the block list
 * arrive as events that run `showRelation` again, so the tap handlers don't switch the buttons
 * themselves.
 */
import type { PlayerCard } from '#/protocol/otherPlayers'
import { GameDefine, SubPackMsgs } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import { sameId } from '@/data/store'
import type { Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { CONFIRM } from '@/ui/confirm/Questions'
import { Asker } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'
import type { ReportButton } from './ReportButton'

const { callChat } = SubPackMsgs

/** Another player's card, and what one can do with him: befriend, visit, talk, block and report. */
export class PlayerInfoPanel extends BaseUI {
  static override readonly hears = hearing<PlayerInfoPanel>({
    Friend_Update: 'showRelation',
    Friend_Del: 'showRelation',
    BlockListChanged: 'showRelation',
  })

  head!: Avatar
  nameLabel!: Label
  levelLabel!: Label
  allianceLabel!: Label
  areaLabel!: Label
  visitBtn!: Node
  chatBtn!: Node
  delFriendBtn!: Node
  addFriendBtn!: Node
  allianceBtn!: Node
  blockBtn!: Node
  cancelBlockBtn!: Node
  report!: ReportButton

  private readonly asker = new Asker(this)
  private _uid = ''
  private _fromPanel: string | undefined
  /** None until the card has come. */
  private _baseInfo: { playerInfo: PlayerInfo; allianceId: number } | null = null

  /** The origin "Chat" adds the report button; any origin is passed on to a visit. */
  override onShow(para: [uid: string, fromPanel?: string]): void {
    super.onShow(para)
    this._uid = String(para[0])
    this._fromPanel = para[1] || undefined
    // One's own card never gets the offer, even from chat. This call hands over only the id; the
    // name for the report's tip follows in `showCard`.
    if (this._fromPanel === 'Chat' && !this.isOwn) this.report.offer(this._uid)
    this.showRelation()
    new Asker(this)
      .fetch(RequestId.PLAYER_INFO, { uid: this._uid })
      .draw(({ data }) => data && this.showCard(data))
  }

  showRelation(): void {
    const isFriend = DATA.UserData.CheckIsMyFriend(this._uid)
    // When the call yields no value, the player counts as not blocked, and the block button shows.
    const isBlocked = callChat('isBlockPlayer', this._uid) ?? false
    const isOther = !this.isOwn
    // On one's own card all six buttons below go off. On another's, exactly one button of each
    // pair is on: add or delete, block or unblock.
    this.visitBtn.active = this.chatBtn.active = isOther
    this.delFriendBtn.active = isOther && isFriend
    this.addFriendBtn.active = isOther && !isFriend
    this.cancelBlockBtn.active = isOther && isBlocked
    this.blockBtn.active = isOther && !isBlocked
  }

  // ── taps ──

  addFriendBtnClick(): void {
    UI.OpenUI('AddFriendContentPanel', this._uid)
  }

  delFriendBtnClick(): void {
    // The request goes out only from the callback of the question. An answer that isn't `ok`
    // brings neither the tip nor the closing, so the player can try again from the same card.
    CONFIRM.ShowView(LOCAL.getText('101122'), LOCAL.getText('101180'), this, () =>
      this.asker
        .send(RequestId.DelFriend, { uid: this._uid })
        .always(({ ok }) => ok && tip('100455'))
        .draw(({ ok }) => ok && this.close()),
    )
  }

  visitBtnClick(): void {
    service('friendVisit').VisitPlayer(this._uid, this._fromPanel)
  }

  chatBtnClick(): void {
    if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Chat)) return tip('100377')
    // Read before `CloseAllUI`, because the label belongs to a panel that this call closes.
    const name = this.nameLabel.text
    UI.CloseAllUI()
    service('chatTools').showPrivateView(this._uid, name)
  }

  onAllianceBtnClick(): void {
    if (!this._baseInfo) return
    const { allianceId } = this._baseInfo
    if (allianceId > 0) service('alliance').tryOpenOtherAllianceInfoView(allianceId)
    else tip('100457')
  }

  BlockBtnClick(): void {
    // The question and the new entry of the block list both take their name from the card's data,
    // so there is nothing to ask before it has come.
    if (!this._baseInfo) return
    if (callChat('ifFullBlockList')) return tip('100456')
    const { playerInfo } = this._baseInfo
    const question = LOCAL.getText('101124', playerInfo.getDisplayName(LOCAL.getText('101123')))
    CONFIRM.ShowView(question, LOCAL.getText('102422'), this, () =>
      callChat('addBlockPlayer', this._uid, playerInfo.getDisplayName(), playerInfo.getDisplayAvatarUrl()),
    )
  }

  cancelBlockBtnClick(): void {
    callChat('removeBlockPlayer', this._uid)
  }

  // ── drawing ──

  private get isOwn(): boolean {
    return sameId(this._uid, DATA.UserData.UID)
  }

  private showCard(card: PlayerCard) {
    const playerInfo = new PlayerInfo(card.playerInfo)
    // A missing or non-numeric id becomes 0, which stands for "no alliance": the button is hidden
    // below, and `onAllianceBtnClick` answers with a tip.
    const allianceId = Number(card.allianceId) || 0
    // The tag decides: "ABC" with the name "Wolves" reads "[ABC]Wolves", while a name without a
    // tag gives way to the text 101056.
    const alliance = card.allianceTag
      ? `[${card.allianceTag}]${card.allianceName ?? ''}`
      : LOCAL.getText('101056')
    this._baseInfo = { playerInfo, allianceId }
    this.nameLabel.text = this.report.PlayerName = playerInfo.getDisplayName()
    this.levelLabel.text = levelText(card.level ?? 0)
    this.allianceLabel.text = `${LOCAL.getText('101120')} ${alliance}`
    this.areaLabel.text = LOCAL.getText('101078') + GameTools.getProvinceByWorldId(card.worldId ?? -1)
    this.head.show(playerInfo.getDisplayAvatarUrl(), playerInfo.headFrame)
    // Hidden too when both players are in the same alliance.
    this.allianceBtn.active = allianceId > 0 && allianceId !== DATA.UserData.Alliance.Aid
  }
}
