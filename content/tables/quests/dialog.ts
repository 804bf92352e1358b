import { int, words } from '../columns'
import { table } from '../Table'

/** Who speaks in the tutorial's dialog. */
const ENEMY = 1
const ADVISER = 2
const HERO = 3

/** Where a line shows. */
const DIALOG = 0
const STORY = 1
const BUBBLE = 2

const OURS = 'newguide_name2'
const THEIRS = 'newguide_name1'

/** The lines of both tutorials. Code decides by the id what follows a line. */
export default table(
  'dialog',
  {
    id: int,
    type: int,
    txt: words,
    ui_style: int,
    /** For stories and bubbles "name1" or "name2" in the id picks frame and portrait. */
    npc_name: words,
    /** Reported when the line shows. */
    bi_point: int,
  },
  [
    // The classic tutorial
    { id: 1, type: ADVISER, txt: 'dialog_1', bi_point: 7302 },
    { id: 3, type: ADVISER, txt: 'dialog_3' },
    { id: 5, type: ENEMY, txt: 'dialog_5', bi_point: 6511 },
    { id: 7, type: ADVISER, txt: 'dialog_7', bi_point: 7006 },
    { id: 8, type: ADVISER, txt: 'dialog_8', bi_point: 7007 },
    { id: 9, type: ADVISER, txt: 'dialog_9' },
    { id: 10, type: ADVISER, txt: 'dialog_10', bi_point: 7401 },
    { id: 11, type: ADVISER, txt: 'dialog_11', bi_point: 7402 },
    { id: 12, type: HERO, txt: 'dialog_12' },
    { id: 13, type: HERO, txt: 'dialog_13' },
    { id: 101, type: ADVISER, txt: 'dialog_101' },
    { id: 102, type: ADVISER, txt: 'dialog_102' },

    // The new one. 201 must not be a dialog: closed as one, its id claims the adviser's coins.
    { id: 201, type: ADVISER, txt: 'newguide1', ui_style: STORY, npc_name: OURS, bi_point: 6201 },
    { id: 202, type: ADVISER, txt: 'newguide2', ui_style: STORY, npc_name: THEIRS, bi_point: 6202 },
    { id: 211, type: ADVISER, txt: 'newguide3', ui_style: STORY, npc_name: OURS, bi_point: 6207 },
    { id: 203, type: ADVISER, txt: 'newguide4', ui_style: STORY, npc_name: OURS, bi_point: 6301 },
    { id: 204, type: ADVISER, txt: 'newguide5', ui_style: BUBBLE, npc_name: OURS, bi_point: 6304 },
    { id: 205, type: ADVISER, txt: 'newguide7', ui_style: BUBBLE, npc_name: THEIRS, bi_point: 6309 },
    { id: 206, type: ADVISER, txt: 'newguide6', ui_style: BUBBLE, npc_name: OURS, bi_point: 6310 },
    { id: 207, type: ADVISER, txt: 'newguide8', ui_style: BUBBLE, npc_name: OURS, bi_point: 7101 },
    { id: 208, type: ADVISER, txt: 'newguide9', ui_style: BUBBLE, npc_name: OURS, bi_point: 7102 },
    { id: 209, type: ADVISER, txt: 'newguide10', ui_style: DIALOG, bi_point: 7401 },
    { id: 210, type: ADVISER, txt: 'newguide11', ui_style: DIALOG, bi_point: 7402 },
  ],
)
