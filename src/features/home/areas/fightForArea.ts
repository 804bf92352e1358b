import type { AreaWar } from '#/protocol/home'
import { GameTools } from '@/core/tools'
import { withService } from '@/framework/service'

/** Under the player's id, on the device. */
const WAR = '_AreaWar'

/** Opens the formation for the current level of an area. `name` replaces the enemy's usual one. */
export function fightForArea(war: AreaWar, areaId: number, name?: string): void {
  GameTools.setStorageUID(WAR, war)
  withService('battle', battle => battle.startForArea(war, areaId, name))
}

/**
 * The war that the player fought last, until its units have joined him. The push of the victory names them, too, but it
 * is lost with its line, and the page may end during the battle.
 */
export const lastWar = (): AreaWar | undefined => GameTools.getStorageUID(WAR) || undefined

export const forgetLastWar = (): void => GameTools.delStorageUID(WAR)
