// The interface kit: kit/NAME for each name below. Nine-slice parts stretch; their recipes tell by how much.
import type { Recipe } from '../families/family'
import { AMOUNTS } from './amounts'
import { BUTTONS } from './buttons'
import { CELLS } from './cells'
import { CHOICES } from './choices'
import { FRAMES } from './frames'
import { HUD } from './hud'
import { MARKS } from './marks'
import { MESSAGES } from './messages'
import { PORTRAITS } from './portraits'
import { RIBBONS } from './ribbons'
import { ROWS } from './rows'

/** Path → size and slice of every part. Its pictures: `npm run art -- --sheets`, then .cache/art/sheets/kit.png. */
export const KIT: Record<string, Recipe> = Object.fromEntries(
  Object.entries({
    ...BUTTONS, // button_COLOUR_SIZE, close, back, next, plus, minus, key_COLOUR …
    ...FRAMES, // frame, paper, title, ground, veil …
    ...CHOICES, // tab, groove, toggle_on, check_box, input …
    ...CELLS, // cell_1 to cell_5 by quality, cell_empty, cell_selected …
    ...ROWS, // row, row_own, row_gold …, rank_1 to rank_3
    ...AMOUNTS, // bar_SIZE, fill_COLOUR_SIZE, knob, wait_key …
    ...MARKS, // star, level_shield, red_point, new_tag, rays …
    ...MESSAGES, // timer, toast, marquee, bubble …, harvest
    ...RIBBONS, // ribbon_COLOUR, burst_COLOUR, victory, defeat
    ...HUD, // purse, feature, foot_bar …
    ...PORTRAITS, // head_frame, hero_card_1 to hero_card_5
  }).map(([name, recipe]) => [`kit/${name}`, recipe]),
)
