/*
 * Shows how one fight against a monster ended and, on request, replays it. `onShow` keeps the
 * outcome, then fills the title, the rewards and the losses from it, with `addLoss` building the
 * row for a kind of unit. Playback goes back to the kept outcome, rebuilds both sides as battle
 * data and opens the battle panel.
 */
import type { Reward } from '#/protocol'
import type { OldReport, OldSide } from '#/protocol/battle'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import {
  BattleArmyData,
  BattleData,
  type BattleExtras,
  BattleItemData,
  BattleScene,
  BattleType,
} from '@/data/battle'
import { instantiate, Label, type Node, type Prefab, Sprite } from '@/engine'
import { BaseUI, UI } from '@/ui'
import { GetRewardToPanelByPrefab } from '@/ui/rewards/GetRewardToPanel'
import { monsterOpponent } from './monsterOpponent'

export interface WorldBattleResult {
  /** 1 for a victory. */
  result: number
  reward?: Reward
  /**
   * One entry for each dead unit, so a kind that lost three units stands here three times.
   */
  dieArmy?: { dieSpecId: number | string }[]
  replayContent?: Pick<Required<OldReport>, 'battle' | 'battleStep'>
  /** A row of "monster" and of "pve_monster". */
  pveId?: number | string
}

const VICTORY = 1

/** The outcome of one fight against a monster. Nothing in the game opens it: players get a report by mail. */
export class WorldMapBattleResultComponent extends BaseUI {
  LabTitle!: Label
  resparent!: Node
  resitem!: Prefab
  armyDeadNode!: Node
  /** With the children "icon" and "deadNum". */
  deadItem!: Prefab
  noRewrdNode!: Node
  noArmyDeadNode!: Node

  private outcome: WorldBattleResult | undefined

  override onShow(para: [outcome?: WorldBattleResult]): void {
    super.onShow(para)
    const [outcome] = para
    if (!outcome) return
    this.outcome = outcome
    this.LabTitle.text = LOCAL.getText(outcome.result === VICTORY ? '101094' : '101095')
    GetRewardToPanelByPrefab(this.resparent, outcome.reward, this.resitem)
    // Reads the child count, so the rewards must already be in the panel.
    this.noRewrdNode.active = this.resparent.children.length === 0

    // An object lists whole-number keys in rising order, then the others as they came.
    const counts: Record<string, number> = {}
    // Ids 7, 9, 7 become { 7: 2, 9: 1 }. Number and string ids of one kind meet under the same
    // key, as object keys are strings.
    for (const { dieSpecId } of outcome.dieArmy ?? []) counts[dieSpecId] = (counts[dieSpecId] ?? 0) + 1
    this.armyDeadNode.destroyChildren()
    for (const [armyId, count] of Object.entries(counts)) this.addLoss(armyId, count)
    // Counts the rows and not `counts`, because `addLoss` skips a unit without an icon. If all are
    // skipped, the note shows instead.
    this.armyDeadNode.active = this.armyDeadNode.children.length > 0
    this.noArmyDeadNode.active = !this.armyDeadNode.active
  }

  private addLoss(armyId: string, count: number) {
    const army = TABLE.getTableDataById('army', armyId)
    const icon = army && TABLE.getTableDataById('model', army.model_id)?.icon
    if (!icon) return
    const row = instantiate(this.deadItem)
    this.armyDeadNode.addChild(row)
    UpdateSpriteFrame(`UI/ko_icon_production/${icon}`, row.find('icon')!.getComponentInChildren(Sprite))
    row.find('deadNum')!.getComponent(Label)!.text = `x${count}`
  }

  onBtnClickReturn(): void {
    this.close()
  }

  onBtnClickPlayback(): void {
    this.close()
    // Without an outcome or a replay, `foe` stays undefined and the click only closes the popup.
    const { replayContent, pveId = 0 } = this.outcome ?? {}
    const foe = replayContent && monsterOpponent(pveId).opponent
    if (!foe) return
    const { UID, Name, ICONURL } = DATA.UserData
    const { battle, battleStep } = replayContent
    const units = ({ unitArray = [] }: OldSide) =>
      unitArray.map(({ armyId, id }) => new BattleArmyData(armyId, id))
    // The player stands as the attacker. `OpenUI` is handed no battle, so the replay is stored
    // here first.
    DATA.CurBattleData = new BattleData(
      BattleType.REPLAY,
      new BattleItemData(UID, Name, BattleScene.Land, null, ICONURL, units(battle.attacker)),
      new BattleItemData(0, foe.name, foe.scene, foe.icon, null, units(battle.defender)),
      battleStep as BattleExtras,
    )
    UI.OpenUI('BattleMainPanel')
  }
}
