import { DATA } from '@/data'
import { BattleData, BattleItemData } from '@/data/battle'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import type { HomeMap } from '../map/HomeMap'

/** The kind of battle that wins an area. */
export const FOR_AREA = 2

/** The army attacks. Until the player can watch battles, the server tells at once how it went. */
export function fightForArea(war: Record<string, any>, areaId: number): void {
  if (DATA.CurBattleData) return
  const nobody = new BattleItemData(0)
  const battle = new BattleData(FOR_AREA, nobody, nobody, { areaId, levelId: war })
  DATA.CurBattleData = battle
  NET.send(RequestId.NBATTLE_START_PVE_OBSTACLE, { areaId, pveId: war.pveId }, ({ ok }) => {
    battle.CurBattleWin = ok
    const map = UI.HomeMap as HomeMap | null
    if (ok && map) return map.updateUnlockAreaAfterBattle()
    DATA.CurBattleData = undefined
    // It may have been won although the answer was lost.
    map?.followAreas()
  })
}
