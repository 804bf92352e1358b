import type { Position } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import type { Player } from '../../core/Player'
import { withEffects } from '../../player/buffs'
import { distance } from '../map/places'

/** Map pixels a second. */
const SPEED = 40
/** The client shows an attack's last seconds as a fight; the army should be seen walking before that. */
const SHORTEST = 5

/** How long the way takes, in whole seconds. */
export const travelTime = (player: Player, from: Position, to: Position): number =>
  Math.max(
    SHORTEST,
    Math.ceil(distance(from, to) / withEffects(player, GameDefine.BuffType.MarchSpeed, SPEED)),
  )
