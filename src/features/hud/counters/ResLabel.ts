import { GameDefine } from '@/core/const'
import { ComponentBase } from '@/framework/component'

/** Tells which resource a label counts. Whoever owns the label writes it. */
export class ResLabel extends ComponentBase {
  resType: GameDefine.ResourceType = GameDefine.ResourceType.Coin
}
