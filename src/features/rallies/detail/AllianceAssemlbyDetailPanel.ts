import type { Id } from '#/protocol/core'
import type { Rally } from '#/protocol/rallies'
import { LOCAL } from '@/core/local'
import { MarchState } from '@/core/world'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { ButtonLooks, Label, SpriteFrame } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM, tip } from '@/ui'
import { Asker, type KeyButton } from '@/ui/controls'
import { TroopRow } from '@/ui/items/TroopRow'
import type { EntryList } from '@/ui/lists'
import type { RallyFace } from '../RallyFace'
import { isAgainstUs, isMe, mostMembers, ownMember } from '../rules'
import { AllianceAssemlbyDetailItemMember } from './AllianceAssemlbyDetailItemMember'
import { sureJoin } from './joining'

const OPEN = [MarchState.INIT, MarchState.RALLY_ASSEMBLED]

const stored = (rally: Rally) =>
  DATA.UserData.AllianceAssemlbyDatas.find(({ teamId }) => sameId(teamId, rally.teamId))

/** One rally with its members. Its button cancels the rally, recalls the player's troops or joins, by his role. */
export class AllianceAssemlbyDetailPanel extends BaseUI {
  static override readonly hears = hearing<AllianceAssemlbyDetailPanel>({
    AssemblyUpdate: 'UpdateData',
    AssemblyDel: 'DelData',
  })

  face!: RallyFace
  /** Units in the rally, and the most that it takes. */
  curPeople!: Label
  maxPeople!: Label
  /** Its members, and the most. */
  assemblycurpeople!: Label
  list!: EntryList
  remainderLabel!: Label
  actionBtn!: KeyButton
  actionFaces!: Record<'join' | 'leave', ButtonLooks<SpriteFrame>>
  actionLabel!: Label

  assaultData!: Rally
  /** The place of the member whose units show, or -1. Whoever comes to stand there shows his. */
  private selIndexNum = -1
  /** The boss rewards left today. */
  private _remainderCount = 0
  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    super.cpnEnable()
    this._remainderCount = DATA.UserData.Rally_boss_search
  }

  override onShow(para: [rally: Rally]): void {
    super.onShow(para)
    const [given] = para
    if (!given) return this.close()
    // A notice keeps the record with which it came: the rally may have changed since. Not every one is stored.
    this.UpdateView(stored(given) ?? given)
    this.asker.fetch(RequestId.ACTIVITY_WATHAMMER_COUNT, {}).draw(({ data }) => {
      if (!data) return
      this._remainderCount = data.count
      this.remainderLabel.text = LOCAL.getText('warhammer_001', data.count)
    })
  }

  /** While the line was lost, no push could tell that the rally has ended. */
  override renew(): void {
    if (stored(this.assaultData)) return super.renew()
    tip('rally_gone')
    this.close()
  }

  get isOpen(): boolean {
    return this.isLive() && !this.isClosing && OPEN.includes(this.assaultData.marchState)
  }

  UpdateData(rally: Rally): void {
    if (sameId(rally.teamId, this.assaultData?.teamId)) this.UpdateView(rally)
  }

  DelData(teamId: Id): void {
    if (sameId(teamId, this.assaultData?.teamId)) this.close()
  }

  private UpdateView(rally: Rally) {
    this.assaultData = rally
    this.face.show(rally)
    this.curPeople.text = String(rally.rallySize)
    this.maxPeople.text = `/${rally.rallyCapacity}`
    const members = `${rally.members.length}/${mostMembers()}`
    this.assemblycurpeople.text = LOCAL.getText('assembly_attackers', members)

    const asMember = ownMember(rally) && 'assembly_back'
    const ownAction = isMe(rally.leaderUid) ? 'assembly_cancel' : asMember
    // Nobody joins an attack on his own side.
    this.actionBtn.node.active = this.isOpen && !!(ownAction || !isAgainstUs(rally))
    this.actionBtn.repaint(this.actionFaces[ownAction ? 'leave' : 'join'])
    this.actionLabel.text = LOCAL.getText(ownAction || 'assembly_joinassembly')

    this.list.show(
      rally.members,
      AllianceAssemlbyDetailItemMember,
      (row, member, i) => row.UpdateItem(rally, member, i === this.selIndexNum, () => this.toggle(i)),
      ({ armyList }, i) => (i === this.selIndexNum ? TroopRow.gridHeight(armyList.length) : 0),
    )
  }

  /** The list stays where it is, even if the units lie below its edge. */
  private toggle(index: number) {
    this.selIndexNum = index === this.selIndexNum ? -1 : index
    this.UpdateView(this.assaultData)
  }

  CallBackAssembly(): void {
    const { teamId, leaderUid } = this.assaultData
    const own = ownMember(this.assaultData)
    const join = () => sureJoin(this, this.asker)
    if (isMe(leaderUid)) {
      const cancel = () => this.asker.send(RequestId.ALLIANCE_Assembly_Cancel, { teamId })
      CONFIRM.ShowView(
        LOCAL.getText('assembly_returnarmysureinfo1'),
        LOCAL.getText('assembly_cancel'),
        this,
        cancel,
      )
    } else if (own) this.asker.send(RequestId.RECALL_MARCH, { marchId: own.marchId })
    else if (this._remainderCount === 0) {
      CONFIRM.ask({
        content: `<color=#373a42>${LOCAL.getText('warhammer_002')}</color>`,
        useRichText: true,
        delegate: this,
        sureCallBack: join,
        cancelCallBack: () => {},
        btnSureString: LOCAL.getText('warhammer_003'),
        btnCancleString: LOCAL.getText('warhammer_004'),
      })
    } else join()
  }
}
