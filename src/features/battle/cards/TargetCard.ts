import type { Loose } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { BattleExtras } from '@/data/battle'
import { FWSComponent } from '@/display/component'

/** The root component of a card that shows the target of a march. It hears the battle's messages while it shows. */
export class TargetCard extends FWSComponent {
  /** Called once, when the card is in place. What it writes into `extras` is sent with the march. */
  show(_extras: BattleExtras): void {}
}

export const hasCoordinate = ({ x }: Loose): boolean => x != null && x !== ''

/** Where the target is, or else its power. */
export function coordinateLine(target: Loose, textId = '101150'): string {
  if (hasCoordinate(target)) return LOCAL.getText(textId, target.x, target.y)
  return target.power ? GameTools.GetLargeNumberShow(target.power) : ''
}

/** Empty for a target whose resources are not known. */
export const lootOf = ({ resource }: Loose): string =>
  resource ? GameTools.GetLargeNumberShow(Math.round(resource.coin)) : ''
