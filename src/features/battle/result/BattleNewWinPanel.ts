import type { AreaWar } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { instantiate, Label, type Node, Sprite, type SpriteFrame } from '@/engine'
import { AddRes } from '@/features/hud'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { AnnouncingUI } from '@/ui/base'
import { NBattleMsgs } from '../messages/NBattleMsgs'
import { setUpArea } from '../start/setUp'
import { askForCaptive, chooseCaptive, offerCaptive } from './captive'
import { leaveBattle, resetSpeed } from './leaveBattle'
import { type BattleReward, type RewardCell, rewardCells } from './rewardCells'

/** The cells that fit beside each other; with more, all get smaller. */
const WIDEST_ROW = 5

/** A victory: its reward, and for an area the next level or a captive. */
export class BattleNewWinPanel extends AnnouncingUI {
  /** The template of a reward cell, and the row of cells, from which the reward flies and the labels rise. */
  prefabNode!: Node
  prefabParent!: Node
  /** The reward's title. */
  tongguanjiangli!: Node
  btnNextBattle!: Node
  btn_getArmy!: Node
  icon!: Sprite
  /** The button's icons: for a video, and for a share. */
  getArmyIcon: SpriteFrame[] = []
  backNode!: Node

  /** The area's record as it was fought, and as it is now if a level is left. */
  private curLevelData: AreaWar | undefined
  private nextLevelData: AreaWar | undefined
  private isShare = false

  override cpnLoad(): void {
    super.cpnLoad()
    this.prefabNode.active = false
    SOUND.playClip(SoundPath.Battle_Win)
    const setup = DATA.CurBattleData
    if (setup?.Type === BattleType.PVE_OBSTACLE) this.curLevelData = setup.otherData?.levelId
    this.cpnNodeOn(this.backNode, 'touch-end', this.onGuideClick, this)
  }

  /** The store has had `energy`, what the battle left, since the server's answer; more may have come meanwhile. */
  override onShow(para: [reward?: BattleReward, energy?: number]): void {
    super.onShow(para)
    const [reward] = para
    resetSpeed()
    this.tongguanjiangli.active = reward !== undefined
    const cells = reward ? rewardCells(reward) : []
    for (const cell of cells) this.addCell(cell)
    this.prefabParent.scale = Math.min(1, WIDEST_ROW / cells.length)
    if (reward) service('resFly').Fly(this.prefabParent, reward, { delay: 1 })
    this.btnNextBattle.active = false
    this.btn_getArmy.active = false
    if (this.curLevelData) this.showArea(this.curLevelData)
  }

  onGuideClick(): void {
    if (!this.btnNextBattle.active) this.compeleClick()
  }

  compeleClick(): void {
    this.GoWorld()
  }

  /** The device's back key must not leave the finished battle behind. */
  override close(): void {
    this.GoWorld()
  }

  GoWorld(): void {
    // The island reads this mark when the battle screen closes.
    if (DATA.CurBattleData) DATA.CurBattleData.CurBattleWin = true
    leaveBattle('7205')
    super.close()
  }

  /** Returns the battle screen to the formation, for the area's next level. */
  NextBattle(): void {
    const next = this.nextLevelData
    if (!next || !setUpArea(next, next.areaId, '101060')) return
    // Should the player leave the formation, the island still celebrates the level that he has won.
    DATA.CurBattleData!.CurBattleWin = true
    UI.CloseUI('ConfirmPanel')
    super.close()
    NBattleMsgs.send('NBattle_Init')
    NBattleMsgs.send('NBattle_Update_Panels')
  }

  GetArmy(): void {
    const level = this.curLevelData
    this.GoWorld()
    if (level) offerCaptive(level.pveId, chooseCaptive(level.pve_level.enemy_config), this.isShare)
  }

  private showArea({ areaId, pve_level: level }: AreaWar) {
    if (level.cost_energy > 0)
      AddRes.AddRes(GameDefine.ResourceType.Energy, `-${level.cost_energy}`, this.prefabParent)
    const area = DATA.UserData.GetTilePveData(areaId)
    this.nextLevelData = area?.finish === 0 ? area : undefined
    this.btnNextBattle.active = this.nextLevelData !== undefined
    const levelsLeft = this.btnNextBattle.find('nextlevel')!.getComponent(Label)!
    levelsLeft.text = LOCAL.getText('101059') + (level.level_count - level.order)
    if (!this.nextLevelData) askForCaptive(isShare => this.showCaptiveOffer(isShare))
  }

  private showCaptiveOffer(isShare: boolean) {
    if (!this.isLive()) return
    this.isShare = isShare
    this.icon.spriteFrame = this.getArmyIcon[isShare ? 1 : 0]!
    this.btn_getArmy.active = true
  }

  private addCell({ icon, quality = 1, amount }: RewardCell) {
    const cell = instantiate(this.prefabNode)
    const show = (path: string | undefined, part: string) =>
      UpdateSpriteFrame(path, cell.find(part)?.getComponent(Sprite))
    cell.active = true
    this.prefabParent.addChild(cell)
    show(`kit/cell_${quality || 1}`, 'face/ground')
    show(icon, 'face/picture')
    cell.getComponentInChildren(Label)!.text = GameTools.GetLargeNumberShow(amount)
  }
}
