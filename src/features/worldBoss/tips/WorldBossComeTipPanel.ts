import { GameTools } from '@/core/tools'
import { UI } from '@/ui'
import { secondsToNextBoss } from '../bosses'
import { BossTip } from './BossTip'

/** The row of "boss" that is announced, whichever boss will come. */
const ANNOUNCED = 1

/** Counts down to the next boss. */
export class WorldBossComeTipPanel extends BossTip {
  override onShow(para: []): void {
    super.onShow(para)
    this.showBoss(ANNOUNCED)
  }

  protected timeText(): string {
    return GameTools.getSimpleTimeShow(secondsToNextBoss())
  }

  onClickCheckRewardBtn(): void {
    UI.OpenUI('WorldBossRankPanel')
  }
}
