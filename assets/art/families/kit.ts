// kit/NAME: buttons, frames, rows, cells and bars for the prefabs; see ui/.
import { KIT } from '../ui'
import { type Family, groupsOf } from './family'

/** What is not named here is a file of its own, so that a new part costs the start nothing. */
const group = groupsOf('kit/', {
  // The main screen at rest: uploaded to the graphics card before the island shows, where every megabyte counts.
  'home-kit': [
    'white|shade_top|add|row|row_gold|bar_[ls]|fill_(blue_l|yellow_s)|level_(pill|shield_large)|red_(point|number)',
    'tag_violet|new_tag|chip|ring|harvest|foot_(bar|seam)|side_(rail|key)|purse|power|feature|head_frame',
  ],
  // What comes and goes there.
  'home-marks': ['marquee|(bar|fill|level|red|tag)_.+|timer.*|plate|toast.*|number|bubble_(up|down|left)'],
  // The frame of dialogs: fetched at the start, but uploaded to the graphics card only with the first dialog.
  kit: [
    'veil|divider|wait_.+|frame|paper|paper_inset|title|close',
    'button_(green|blue|grey)_[sml]|key_(red|green|grey)_l|key_(red|yellow|grey)',
  ],
  tabs: ['tab.*'],
})

export const kit: Family = { name: 'kit', group, pictures: () => KIT }
