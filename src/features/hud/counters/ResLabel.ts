import { GameDefine } from '@/core/const'
import { ComponentBase } from '@/framework/component'

/** Marks which resource a label counts. The label's owner sets the text. */
export class ResLabel extends ComponentBase {
  resType: GameDefine.ResourceType = GameDefine.ResourceType.Coin
}
