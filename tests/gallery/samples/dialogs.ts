import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { UI } from '@/ui'

const say = (id: number) => UI.OpenUI('NpcNoticePanel', TABLE.getTableDataById('dialog', id))

export default {
  'The adviser': () => say(11),
  'The enemy': () => say(5),
  'A hero': () => say(12),
  'Coins from the adviser': () =>
    UI.OpenUI('NpcNoticePanel', { id: 201, type: 4, txt: LOCAL.getText('gift_dialog1') }),
  Advice: () => UI.OpenUI('NpcNoticeTalkPanel'),
  'The news': () => UI.OpenUI('NpcPlayerGuidePanel'),
}
