import { float, int, keys, picture, text, words } from '../columns'
import { SIZES } from '../goods/ids'
import { type RowSource, table } from '../Table'
import boss from './boss'
import { MONSTER_GROUPS, WORLD_BOSSES } from './groups'
import { RESOURCES } from './resource'

const columns = {
  id: int,
  name: words,
  desc: words,
  model: text,
  icon: picture(),
  icon_big: picture(),
  cost_energy: int,
  /** Loot that its popup shows. */
  drop_client: keys('item', '|'),
  search_show: int,
  x_para: float,
  y_para: float,
  /** Seconds an alliance boss stays. */
  life_time: int,
} as const

const monster = (look: string) => `image/world_unit/monster_${look}`

export default table('monster_group', columns, [
  ...MONSTER_GROUPS.map(
    ({ id, look, model, cost_energy, drops, search_show = 0 }): RowSource<typeof columns> => ({
      id,
      name: `monster_name${id}`,
      desc: `monster_desc${id}`,
      model,
      icon: monster(look),
      icon_big: `${monster(look)}_big`,
      cost_energy,
      drop_client: drops.join('|'),
      search_show,
      life_time: 3600,
    }),
  ),
  // Battle reports take the world boss's name and face from here.
  ...boss.rows.map(
    ({ name, desc, icon, cost_energy }): RowSource<typeof columns> => ({
      id: WORLD_BOSSES,
      name,
      desc,
      icon,
      icon_big: icon,
      cost_energy,
    }),
  ),
  // The search explains a resource with the row of the same id.
  ...RESOURCES.map(
    ({ kind, look }): RowSource<typeof columns> => ({
      id: 100 * kind + 1,
      name: `resource_name${kind}`,
      desc: `resource_desc${kind}`,
      model: 'PrefabWmEnemy1',
      icon: `image/world_unit/${look}_1`,
      icon_big: `image/world_unit/${look}_1`,
      drop_client: String(SIZES.energy),
    }),
  ),
])
