import type { Id } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { BattleType, type Targets } from '@/data/battle'
import { withService } from '@/framework/service'
import type { TileEntity } from './TileEntity'

const start = <Type extends keyof Targets>(type: Type, target: Targets[Type]) =>
  withService('battle', battle => battle.start(type, { name: LOCAL.getText('103005') }, target))

/** Opens the formation screen for a march to a crate. */
export const AirDropMarch = ({ tileX: x, tileY: y }: TileEntity): void =>
  start(BattleType.AIR_DROP, { targetPos: { x, y } })

/** Opens the formation screen for an attack on another player's transport. */
export const AirDropMarchIntercept = (marchId: Id): void =>
  start(BattleType.AIR_DROP_Intercept, { targetPos: { x: 0, y: 0 }, marchId })
