import type { BossLeader, BossStanding } from '#/protocol/worldBoss'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { RankType } from '@/core/world/worldBoss'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import type { EntryList } from '@/ui/lists'
import { type Holder, WorldBossRankCell } from './WorldBossRankCell'

const holderOf = ({ playerInfo, name, num, attackPower }: BossLeader): Holder => ({
  name: name ?? new PlayerInfo(playerInfo).getDisplayName(LOCAL.getText('110076')),
  harm: attackPower,
  attendNum: num,
})

/** The prizes of the world boss. Opened for one boss, it also shows who leads and where the player stands. */
export class WorldBossRankPanel extends BaseUI {
  placeList!: EntryList
  killList!: EntryList
  /** The bar with the player's own standing, and the hint that stands there without a boss. */
  bottomNode!: Node
  hintNode!: Node
  selfTotalNode!: Node
  rankLabel!: Label
  accumulateHarmLabel!: Label
  attackNumLabel!: Label

  /** 0 without a boss. */
  private _bossId = 0
  private _curRankType = RankType.Personal
  /** What has been received for each tab. */
  private readonly standings: Partial<Record<RankType, BossStanding>> = {}

  override onShow(para: [bossId?: number]): void {
    super.onShow(para)
    this._bossId = Math.max(0, Number(para[0]) || 0)
    this.bottomNode.active = this._bossId > 0
    this.hintNode.active = this._bossId === 0
    this.onClickPersonalRankBtn()
  }

  onClickPersonalRankBtn(): void {
    this.select(RankType.Personal)
  }

  onClickKillRankBtn(): void {
    this.select(RankType.Kill)
  }

  onClickAllianceRankBtn(): void {
    this.select(RankType.Alliance)
  }

  onClickInfoBtn(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('101029'), LOCAL.getText('100264'))
  }

  private select(type: RankType) {
    this._curRankType = type
    this.drawList().scrollTo(0)
    this.setLabelsValue()
    if (this._bossId > 0) this.requestData(type)
  }

  private requestData(type: RankType) {
    new Asker(this).fetch(RequestId.GET_WORLD_BOSS_RANK, { type, bossId: this._bossId }).draw(({ data }) => {
      this.standings[type] = { ...this.standings[type], ...data }
      if (type !== this._curRankType) return
      this.drawList()
      this.setLabelsValue()
    })
  }

  private drawList(): EntryList {
    const type = this._curRankType
    const list = type === RankType.Kill ? this.killList : this.placeList
    for (const one of [this.placeList, this.killList]) one.node.active = one === list
    const rows = TABLE.getTableByKey('boss_reward', 'type', type) ?? []
    // Only the places before the first range can carry a name.
    const limit = Math.max(
      0,
      rows.findIndex(({ rank }) => String(rank).includes('-')),
    )
    const holders = (this.standings[type]?.firstThree ?? []).slice(0, limit).map(holderOf)
    list.show(rows, WorldBossRankCell, (cell, row, i) => cell.UpdateItem(row, holders[i]))
    return list
  }

  private setLabelsValue() {
    const type = this._curRankType
    const { self, attackCount = 0 } = this.standings[type] ?? {}
    this.selfTotalNode.active = type !== RankType.Kill
    this.attackNumLabel.text = type === RankType.Kill ? LOCAL.getText('100260') + attackCount : ''
    this.rankLabel.text = String(self?.rank ?? 0)
    this.accumulateHarmLabel.text =
      LOCAL.getText(type === RankType.Personal ? '100259' : '112169') +
      GameTools.GetLargeNumberShow(self?.attackPower ?? 0)
  }
}
