import { equipment } from '#/content/tables/goods/ids'
import type { EquipRecord } from '#/protocol/equipment'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { slice } from '../core/Player'
import { settingList, settingText } from '../core/settings'
import { progressOf } from '../player/progress'

/** The player level of each slot. */
const SLOTS = settingList(SETTING.equipmentSlotLevels)
/** The first slots always hold their piece. */
const UPGRADED = settingText(SETTING.upgradedLandSlots).split('|').length

/** The open slots of each kind of army. Ready-made players have equipped the land army and not yet unlocked the air force's. */
export const equipmentOf = slice((player): EquipRecord[] => {
  const { level } = progressOf(player)
  return Object.values(GameDefine.ArmyType).flatMap(armyType =>
    SLOTS.flatMap((opens, pos) => {
      if (opens > level || player.kind === 'new' || armyType === GameDefine.ArmyType.Air) return []
      const isLand = armyType === GameDefine.ArmyType.Land
      const worn = isLand
        ? equipment(pos + 1, 1 + Math.floor(level / 10))
        : pos < UPGRADED
          ? equipment(pos + 1, 1)
          : 0
      return [{ armyType, pos, itemId: worn }]
    }),
  )
})
