import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import * as checks from '@/ui/worldMap/checks'
import { checkFreeMarchSlot } from '../marches/marchSlots'
import type { EnemyInfo } from '../model/viewRecords'
import { WMM } from '../model/WorldMapModel'
import { LEVELS_ABOVE } from '../tiles/enemyViews'
import { dropsOf, WorldMapEnemyComponent } from './WorldMapEnemyComponent'

const { FunctionKey } = GameDefine

/** The group of monsters that a player of any level may attack. */
const REFUGEE_CAMP = 13
/** A boss drops what an ordinary monster drops so many levels later. */
const EARLIER_DROPS = 10

/** The popup of a monster that takes a rally. */
export class WorldMapAssemblyEnemyComponent extends WorldMapEnemyComponent {
  /** A boss stands for a range of levels, and shows the one nearest to the player's. */
  protected override levelOf({ level }: EnemyInfo): number {
    return Math.max(level, Math.min(DATA.UserData.Level, level + LEVELS_ABOVE))
  }

  protected override dropsOf({ rewards, level }: EnemyInfo): number[] {
    return dropsOf({ rewards, level: level + EARLIER_DROPS })
  }

  override onBtnClickAtack(): void {
    const boss = WMM.getEnemyInfoByTileId(this.tileInfo.id)
    const may =
      checks.checkSwitch(FunctionKey.AlliacneAssemblyBoss, '110090') &&
      checkFreeMarchSlot('101145', { offersResearch: true }) &&
      checks.checkRallyHall() &&
      checks.checkInAlliance() &&
      (!boss || (checks.checkEnergy(boss.costEnegy, '100286') && checkLevelFor(boss)))
    if (may) this.attack(BattleType.PVP_Alliance_Assembly_Create, MarchType.ALLIANCE_RALLY_BATTLE)
  }

  override chatLinkShareClick(): void {
    const { UserData } = DATA
    if (!setting(SETTING.alliancesLevel) || !checks.checkLevel(SETTING.alliancesLevel, '100273')) return
    const isMember = UserData.Alliance.isInAlliance()
    if (!isMember && !UserData.FunctionOn(FunctionKey.Alliance)) return
    const boss = this.shown!
    if (checks.check(isMember, 'warhammer_guide_005'))
      this.shareLink('sendChatLinkAllianceBoss', LOCAL.getText(boss.name), this.levelOf(boss), boss.icon)
  }
}

const checkLevelFor = ({ groupId, level }: EnemyInfo) =>
  checks.check(Number(groupId) === REFUGEE_CAMP || DATA.UserData.Level >= level, 'alliance_120530')
