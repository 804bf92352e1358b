/*
 * Fills a tile's popup from the record of the monster there and starts the attack on it. `fill`
 * keeps that record in `shown` and writes the labels, taking level and drops from two methods that
 * subclasses override. The countdown and the attack look the record up again, since the monster
 * can leave while the popup is open.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { instantiate, type Label, type Node, type Prefab, type Sprite } from '@/engine'
import { PropItem } from '@/ui/items'
import { checkEnergy } from '@/ui/worldMap/checks'
import { coordText, TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { checkFreeMarchSlot } from '../marches/marchSlots'
import type { EnemyInfo } from '../model/viewRecords'
import { WMM } from '../model/WorldMapModel'
import { fail, monsterOpponent, NO_LEVEL, NO_MONSTER } from './monsterOpponent'

/** The lowest level of a monster that drops these items. */
// biome-ignore format: a table
const DROPS_FROM: Record<string, number> = {
  302001: 20, 312001: 20, 321001: 20,
  303001: 25, 313001: 25, 322001: 25,
}

/**
 * At level 22, "302001|303001" gives [302001], because 303001 needs level 25. Ids outside the
 * table have no such limit. Missing rewards give an empty list: splitting '' yields one empty id,
 * which the filter drops before `Number` would turn it into 0.
 */
export const dropsOf = ({ rewards, level }: Pick<EnemyInfo, 'rewards' | 'level'>): number[] =>
  String(rewards ?? '')
    .split('|')
    .filter(id => id !== '' && level >= (DROPS_FROM[id] ?? 0))
    .map(Number)

/** The popup of a monster. */
export class WorldMapEnemyComponent extends TilePopupUI {
  nameLabel!: Label
  levelLabel!: Label
  powerLabel!: Label
  posLabel!: Label
  costLabel!: Label
  timeLabel!: Label
  descLabel!: Label
  icon!: Sprite
  resparent!: Node
  resitem!: Prefab
  favoriteBtnNode!: Node

  /** The monster as the popup shows it, also after it has left the map. */
  protected shown: EnemyInfo | undefined

  protected fill(): boolean {
    const monster = WMM.getEnemyInfoByTileId(this.tileInfo.id)
    if (!monster) return false
    this.shown = monster
    this.nameLabel.text = LOCAL.getText(monster.name)
    this.levelLabel.text = String(this.levelOf(monster))
    this.powerLabel.text = GameTools.GetLargeNumberShow(monster.power)
    this.posLabel.text = coordText(monster.x, monster.y)
    this.costLabel.text = `-${monster.costEnegy}`
    this.descLabel.text = LOCAL.getText(monster.desc)
    UpdateSpriteFrame(monster.icon, this.icon)
    this.showTimeLeft(monster)
    // Clears the cells of an earlier showing, which would otherwise stay beside the new ones.
    this.resparent.destroyChildren()
    for (const itemId of this.dropsOf(monster)) {
      const cell = instantiate(this.resitem)
      this.resparent.addChild(cell)
      cell.getComponent(PropItem)!.UpdateItem(itemId)
    }
    this.favoriteBtnNode.active = DATA.UserData.FunctionOn(GameDefine.FunctionKey.Favorite)
    this.place()
    return true
  }

  protected levelOf(monster: EnemyInfo): number {
    return monster.level
  }

  /**
   * Lets a subclass pass another level to the function of the same name: a rally boss adds 10, a
   * refugee camp uses Infinity.
   */
  protected dropsOf(monster: EnemyInfo): number[] {
    return dropsOf(monster)
  }

  override cpnUpdate100MS(): void {
    // Testing `shown` first keeps this from reading `tileInfo` before a fill has succeeded. Once
    // the monster is gone, the last time stays on the label.
    const monster = this.shown && WMM.getEnemyInfoByTileId(this.tileInfo.id)
    if (monster) this.showTimeLeft(monster)
  }

  private showTimeLeft({ expireTime = 0 }: EnemyInfo) {
    this.timeLabel.text = GameTools.getSimpleTimeShow(expireTime - DATA.ServerTime)
  }

  onBtnClickAtack(): void {
    if (checkFreeMarchSlot('101145', { offersResearch: true }))
      this.attack(BattleType.PVM, MarchType.ATTACK_MONSTER)
  }

  /**
   * Subclasses call this after their own checks. A missing level leaves the popup open, while a
   * vanished monster, any other lack of an opponent or too little energy closes it.
   */
  protected attack(
    type: BattleType.PVM | BattleType.PVP_Alliance_Assembly_Create,
    marchType: MarchType,
  ): void {
    const enemyInfo = WMM.getEnemyInfoByTileId(this.tileInfo.id)
    if (!enemyInfo) {
      fail(NO_MONSTER)
      return this.close()
    }
    const levelId = String(enemyInfo.monsterLevel)
    const foe = monsterOpponent(levelId)
    if (foe.error === NO_LEVEL) return
    if (!foe.opponent || !checkEnergy(foe.energy, '100182')) return this.close()
    this.startMarch(type, foe.opponent, { enemyInfo, marchType })
  }

  chatLinkShareClick(): void {
    const { name, level, icon } = this.shown!
    this.shareLink('sendChatLinkMonster', LOCAL.getText(name), level, icon)
  }
}
