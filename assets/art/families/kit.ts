// kit/NAME: buttons, frames, rows, cells and bars for the prefabs; see ui/.
import { KIT } from '../ui'
import { type Family, groupsOf } from './family'

/** What is not named here is a file of its own, so that a new part costs the start nothing. */
const group = groupsOf('kit/', {
  // The main screen and the marks on the island: uploaded to the graphics card before the island shows.
  'home-kit': [
    'white|shade_top|marquee|add|row|row_gold|(bar|fill|level|red|tag)_.+|timer.*|new_tag|chip|plate|ring',
    'toast.*|number|harvest|bubble_(up|down|left)|foot_(bar|seam)|side_(rail|key)|purse|power|quest|feature',
    'head_frame',
  ],
  // The frame of dialogs: fetched at the start, but uploaded to the graphics card only with the first dialog.
  kit: [
    'veil|divider|wait_.+|frame|paper|paper_inset|title|close',
    'button_(green|blue|grey)_[sml]|key_(red|green|grey)_l|key_(red|yellow|grey)',
  ],
  tabs: ['tab.*'],
})

export const kit: Family = { name: 'kit', group, pictures: () => KIT }
