import type { AreaWar } from '#/protocol/home'
import { withService } from '@/framework/service'

/** Opens the formation for the current level of an area. `name` replaces the enemy's usual one. */
export function fightForArea(war: AreaWar, areaId: number, name?: string): void {
  withService('battle', battle => battle.startForArea(war, areaId, name))
}
