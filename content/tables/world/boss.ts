import { int, key, picture, words } from '../columns'
import { table } from '../Table'
import { WORLD_BOSS } from './groups'

/** World bosses. The first is announced whichever comes; ids of monster groups above 1 are taken. */
export default table(
  'boss',
  {
    id: int,
    name: words,
    desc: words,
    icon: picture(),
    cost_energy: int,
    player_level: int,
    pve_monster: key('pve_monster'),
  },
  [
    {
      id: 1,
      name: 'boss_name1',
      desc: 'boss_desc1',
      icon: 'image/world_unit/boss_1',
      cost_energy: 10,
      player_level: 10,
      pve_monster: WORLD_BOSS,
    },
  ],
)
