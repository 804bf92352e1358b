/*
 * Answers a tab's red point with `canResearch`, the test that also moves the laboratory's button,
 * and names the events that can change the answer.
 */
import { EventId } from '@/core/const'
import { canResearch } from '../rules/price'
import { TabRedPoint } from './EventSign'

const CHANGES = [
  EventId.Science_Update,
  EventId.PlayerLevelUpUpdate,
  EventId.Resource_Update,
  EventId.Item_Update,
]

export class SciencePanelScienceRedPoint extends TabRedPoint {
  protected readonly changes = CHANGES

  protected GetRedPoint(): boolean {
    return canResearch()
  }
}
