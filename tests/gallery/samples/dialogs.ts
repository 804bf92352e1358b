/*
 * Opens dialogue and story panels, fed with rows of the table "dialog", a record made in place or
 * nothing at all. Lookups sit inside the functions, so a row is read when its sample runs.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { SCENES } from '@/features/tutorial/progress/scenes'
import { UI } from '@/ui'

/**
 * The two helpers differ in argument order: this panel takes the row first, the other takes it
 * after an empty object.
 */
const say = (id: number) => UI.OpenUI('NpcNoticePanel', TABLE.getTableDataById('dialog', id))
const tell = (id: number) => UI.OpenUI('NewGuideDoctorPanel', {}, TABLE.getTableDataById('dialog', id))

export default {
  'The adviser': () => say(11),
  'The enemy': () => say(5),
  'A hero': () => say(12),
  'Coins from the adviser': () =>
    UI.OpenUI('NpcNoticePanel', { id: 201, type: 4, txt: LOCAL.getText('gift_dialog1') }),
  'Story: the captain': () => UI.OpenUI('NewGuideNickPanel', SCENES[0]!),
  'Story: the adviser': () => tell(201),
  'Story: the enemy': () => tell(202),
  'Story: the bomb': () => {
    UI.OpenUI('NewguideCity')
    UI.OpenUI('NewGuideEffectBoomPanel')
  },
  'Story: a scene plays': () => UI.OpenUI('NewGuideBlockPanel'),
  Advice: () => UI.OpenUI('NpcNoticeTalkPanel'),
  'The news': () => UI.OpenUI('NpcPlayerGuidePanel'),
}
