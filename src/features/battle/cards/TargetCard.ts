import type { Position } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { BattleExtras, TargetInfo } from '@/data/battle'
import { FWSComponent } from '@/display/component'

/** The root component of a card that shows the target of a march. It hears the battle's messages while it shows. */
export class TargetCard extends FWSComponent {
  /** Called once, when the card is in place. What it writes into `extras` is sent with the march. */
  show(_extras: BattleExtras): void {}
}

export const hasCoordinate = <Place extends Partial<Position>>(place: Place): place is Place & Position =>
  place.x != null

/** Where the target is, or else its power. */
export function coordinateLine(target: Pick<TargetInfo, 'x' | 'y' | 'power'>, textId = '101150'): string {
  if (hasCoordinate(target)) return LOCAL.getText(textId, target.x, target.y)
  return target.power ? GameTools.GetLargeNumberShow(target.power) : ''
}

/** Empty for a target whose resources are not known. */
export const lootOf = ({ resource }: TargetInfo): string =>
  resource ? GameTools.GetLargeNumberShow(Math.round(resource.coin)) : ''
