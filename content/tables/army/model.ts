import { float, int, keys, picture, text } from '../columns'
import { UNIT_LEVELS } from '../curves'
import { workerStands } from '../island/worker'
import { type RowSource, range, table } from '../Table'
import { LINES } from './lines'
import { ATTACK } from './skill'

const columns = {
  id: int,
  /** The model on the island, and in battle as the defender above and the attacker below. */
  model: text,
  model_up: text,
  model_down: text,
  scale_home: float,
  scale_battle: float,
  icon: picture('UI/icon_army_small/', 'UI/ko_icon_production/', 'UI/ko_icon_army/', 'image/mainui_old/'),
  image_path: text,
  atlas_path: text,
  prefab: text,
  scale_para: float,
  x_para: float,
  y_para: float,
  worker_offset: text,
  click_sound: text,
  /** One is drawn at each attack. */
  skill: keys('skill', ','),
  move_effect: text,
  die_effect: text,
} as const

const model = (id: number, name: string, skill: number, move_effect = ''): RowSource<typeof columns> => ({
  id,
  model: `army_${name}`,
  model_up: `army_${name}_up`,
  model_down: `army_${name}_down`,
  scale_home: 1,
  scale_battle: 1.2,
  icon: `army_${name}`,
  image_path: 'UI/ko_icon_army',
  scale_para: 1,
  worker_offset: workerStands(1),
  click_sound: 'sound/army_soldier',
  skill: String(skill),
  move_effect,
  die_effect: 'Effect_army_die',
})

/** Riders and open cars still fire rifles. */
const attackOf = (look: string, level: number) => {
  if (look === 'land') return level <= 3 ? ATTACK.rifle : ATTACK.tank
  if (look === 'artillery') return ATTACK.tank
  return look === 'sea' || look === 'freighter' ? ATTACK.ship : ATTACK.missile
}

const TRACKS: Record<number, string> = { 101: 'Effect_dust', 201: 'Effect_foam', 301: '' }

/** The looks of units: one for each level of a line. */
export default table('model', columns, [
  ...LINES.flatMap(({ number, look, type }) =>
    range(1, UNIT_LEVELS, level =>
      model(100 * number + level, `${look}_${level}`, attackOf(look, level), TRACKS[type]),
    ),
  ),
  model(901, 'raider_1', ATTACK.rifle),
  model(902, 'raider_2', ATTACK.rifle),
  model(903, 'helper', ATTACK.rifle),
  model(910, 'boss_alliance', ATTACK.tank),
  model(920, 'boss_world', ATTACK.tank),
])
