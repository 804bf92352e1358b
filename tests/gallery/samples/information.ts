import { BOX } from '#/content/tables/goods/boxes'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { UI } from '@/ui'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'

const text = (id: string) => LOCAL.getText(id)
const rules = () => Array.from({ length: 9 }, (_, i) => `${i + 1}. ${text('daily_task008')}`).join('\n')

export default {
  Details: () => UI.OpenUI('DetailPanel', text('100127'), rules()),
  'Rich details': () =>
    UI.OpenUI(
      'DetailPanel',
      text('100127'),
      `<color=#b5520f>${text('112071')}</color>\n${rules()}`,
      750,
      true,
    ),
  Message: () => MessageInfoPanel.ShowView(rules(), text('100127')),
  'Message of a reward': () => MessageInfoPanel.ShowViewRewardType(BOX.parts, text('daily_task006')),
  'Tip on the left': () => SimpleDescTips.ShowViewWithWorldPos({ x: 60, y: 800 }, text('112016')),
  'Tip on the right': () => SimpleDescTips.ShowViewWithWorldPos({ x: 590, y: 500 }, text('daily_task008')),
  Error: () => UI.OpenUI('ErrorMsgPanel', 'message: no such ship\nfuncName: sail\ncomponent: Harbour'),
  Chances: () => GameTools.showProbability(GameDefine.ProbabilityType.HERO, 2),
}
