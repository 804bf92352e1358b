/*
 * Builds the views of monsters and bosses from table rows. Most kinds share one factory, which
 * takes a function that finds the model, icon and level of a tile; the world boss has a fixed
 * prefab and shows its name instead of a level.
 */
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { MONSTER_MODELS, WorldMapEntityType as Type } from '@/core/world'
import { Sprite } from '@/engine'
import { X } from '@/framework/errors'
import { showBossFigure, showStanding } from '@/ui/worldMap/showStanding'
import type { EnemyType, TileEntity } from '@/ui/worldMap/TileEntity'
import type { TileView, WorldMapExtension } from '../extensions'
import { enemyInfo } from '../model/viewRecords'

type Enemy = TileEntity<EnemyType>
type Look = { model: string; icon: string; level: number } | undefined

/** A rally boss stands for ten levels. */
export const LEVELS_ABOVE = 9

/**
 * A tile without a row gets no node, so its prefab is asked for at each update; this keeps the log
 * to one line per tile. The weak set doesn't keep dropped tiles alive.
 */
const complained = new WeakSet<Enemy>()

function byRecord(tile: Enemy): Look {
  const info = enemyInfo(tile)
  if (!info && !complained.has(tile)) X.log('The monster tables have no row for', tile.extData)
  if (!info) complained.add(tile)
  return info
}

function byBossId({ extData: { bossId, level } }: Enemy): Look {
  const group = bossId != null && TABLE.getTableDataById('monster_group', bossId)
  return group ? { model: group.model, icon: group.icon, level } : undefined
}

const enemy = (
  lookOf: (tile: Enemy) => Look,
  levels = (level: number) => `${level}`,
): TileView<EnemyType> => ({
  prefab(tile) {
    const look = lookOf(tile)
    return look && MONSTER_MODELS + look.model
  },

  setUp(node, tile) {
    // A look exists here, because without one prefab returns no path and no node is set up.
    const { level, icon } = lookOf(tile)!
    const [long, short] = [node.find('InfoBGLong'), node.find('InfoBGShort')]
    if (long && short) [long.active, short.active] = [level >= 10, level < 10]
    showBossFigure(node, icon)
  },

  level: tile => ({ label: 'monsterLevelLabel', text: levelText(levels(lookOf(tile)!.level)) }),
})

const worldBoss: TileView<Type.Boss> = {
  prefab: () => `${MONSTER_MODELS}PrefabWmBoss2`,

  setUp(node, { tileX, tileY }) {
    const figure = node.find('BossNode')!
    // Neighbouring bosses can face opposite ways: tile (4,4) sums to 8 and keeps its side, (4,6)
    // sums to 10 and is mirrored.
    figure.setScale((tileX + tileY) % 4 === 0 ? 1 : -1, 1)
    showStanding(figure.getComponent(Sprite)!, 'world/boss_1')
  },

  level({ extData }) {
    const boss = TABLE.getTableDataById('boss', extData.bossId)
    return boss && { label: 'timeLabel', text: LOCAL.getText(boss.name) }
  },
}

/**
 * A boss of level 20 is captioned with the range 20-29.
 */
const rallyBoss = enemy(byRecord, level => `${level}-${level + LEVELS_ABOVE}`)

export const enemyViews: WorldMapExtension['tiles'] = {
  [Type.Monster]: enemy(byRecord),
  [Type.RALLY_BOSS]: rallyBoss,
  [Type.ACTIVITY_BOSS]: rallyBoss,
  [Type.ALLIANCE_BOSS]: enemy(byBossId),
  [Type.RefugeeCamp]: enemy(byBossId),
  [Type.ItemGetMonster]: enemy(byBossId),
  [Type.Boss]: worldBoss,
}
