// kit/NAME: buttons, frames, rows, cells and bars for the prefabs; see ui/.
import { KIT } from '../ui'
import { type Family, groupsOf } from './family'

/** What is not named here is a file of its own, so that a new part costs the start nothing. */
const group = groupsOf('kit/', {
  // Comes with the start: the main screen, the marks on the island, and the frame of any dialog.
  kit: [
    'white|veil|shade_top|divider|wait_.+|toast.*|marquee|frame|paper|paper_inset|title|close|row',
    'button_(green|blue|grey)_[sml]|key_(red|green|grey)_l|key_(red|yellow|grey)|add',
    '(bar|fill|level|red|tag)_.+|timer.*|new_tag|chip|plate|ring|number|harvest|bubble_(up|down|left)',
    'foot_(bar|seam)|side_(rail|key)|purse|power|quest|feature|head_frame|row_gold',
  ],
  tabs: ['tab.*'],
})

export const kit: Family = { name: 'kit', group, pictures: () => KIT }
