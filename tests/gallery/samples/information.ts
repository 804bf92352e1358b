/*
 * Shows the panels that carry plain information: details, a message, tips, an error and chances.
 * Their texts come mostly from `LOCAL`, looked up when a sample runs and not when the map is
 * built.
 */
import { BOX } from '#/content/tables/goods/boxes'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { UI } from '@/ui'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { SimpleDescTips } from '@/ui/information/SimpleDescTips'

const text = (id: string) => LOCAL.getText(id)
/** The sentences among the rally boss's texts. */
const RULES = ['002', '004', '005', '006', '008', '009', '011', '012']
/**
 * The number is the place in RULES, not the text's id: '004' becomes "2." and '012' becomes "8.".
 * Leaving an id out therefore leaves no gap in the numbering.
 */
const rules = () => RULES.map((id, i) => `${i + 1}. ${text(`warhammer_guide_${id}`)}`).join('\n')
const title = () => text('warhammer_rules')

export default {
  // The rich variant below puts a coloured line on top and passes two more arguments.
  Details: () => UI.OpenUI('DetailPanel', title(), rules()),
  'Rich details': () =>
    UI.OpenUI(
      'DetailPanel',
      title(),
      `<color=#b5520f>${text('warhammer_guide_001')}</color>\n${rules()}`,
      750,
      true,
    ),
  // Takes the text before the title, the reverse of `DetailPanel`.
  Message: () => MessageInfoPanel.ShowView(rules(), title()),
  'Message of a reward': () => MessageInfoPanel.ShowViewRewardType(BOX.parts, text('daily_task006')),
  'Tip on the left': () => SimpleDescTips.ShowViewWithWorldPos({ x: 60, y: 800 }, text('112016')),
  'Tip on the right': () => SimpleDescTips.ShowViewWithWorldPos({ x: 590, y: 500 }, text('daily_task008')),
  Error: () => UI.OpenUI('ErrorMsgPanel', 'message: no such ship\nfuncName: sail\ncomponent: Harbour'),
  Chances: () => GameTools.showProbability(GameDefine.ProbabilityType.HERO, 2),
}
