/*
 * Stands at the end point of a march for a few seconds, then asks by message to be taken away;
 * MarchViews answers by returning the node to its pool.
 */
import { send } from '@/core/const/messages/WorldMapMsgs'
import { ComponentBase } from '@/framework/component'
import { MARCHES } from '../marches/Marches'
import { MARCH_SHOW_BATTLE_EFFECT_INTERVAL } from '../WorldMapCommon'

/** The cloud of a fight, in which an attacking army vanishes at its target. */
export class WorldMarchBattleEffectComponent extends ComponentBase {
  private marchId = ''
  private secondsLeft = 0

  init(marchId: string, interval = MARCH_SHOW_BATTLE_EFFECT_INTERVAL): void {
    this.marchId = marchId
    // Shorter intervals, even 0 or negative ones, still give one second.
    this.secondsLeft = Math.max(interval, 1)
    const march = MARCHES.march.get(marchId)
    if (march) this.node.setPosition(march.screenEndX, march.screenEndY)
  }

  override cpnUpdate(dt: number): void {
    this.secondsLeft -= dt
    if (this.secondsLeft <= 0)
      send('WorldMapSetMarchBattleEffectShow', { marchId: this.marchId, isShow: false })
  }
}
