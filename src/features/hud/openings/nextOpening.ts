/*
 * Describes a button in the right column that announces the first opening listed in the row of the
 * player's current level. Its callbacks read the level anew each time, so nothing here has to be
 * reset after a level-up.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { UI } from '@/ui'
import type { ButtonEntry } from '@/ui/slots'
import { readOpenings, showPreview } from './previews'

export const levelRow = () => TABLE.getTableDataById('player_level', DATA.UserData.Level)
/**
 * Undefined where the row is missing or lists nothing, since readOpenings then splits an empty
 * text.
 */
const nextOpening = () => readOpenings(levelRow()?.unlock_show)[0]

/** Shows what a coming level opens. */
export const nextOpeningButton: ButtonEntry = {
  slot: 'right',
  order: 90,
  when: () => nextOpening() !== undefined,
  icon(sprite) {
    const { type, id } = nextOpening()!
    showPreview(type, id, sprite)
  },
  text: () => LOCAL.getText('unlock_level', nextOpening()!.level),
  onTap() {
    const next = nextOpening()
    if (next) UI.ShowTips(LOCAL.getText(next.title) + LOCAL.getText('100451') + next.level)
  },
}
