import { int, text } from '../columns'
import { table } from '../Table'

/** Ways to attack, as models name them. */
export const ATTACK = { rifle: 1, tank: 2, ship: 3, missile: 4, hero: 5 }

export default table(
  'skill',
  {
    id: int,
    /** A group of `bullet`, as text; empty hits without a shot. */
    bullet_group: text,
    attack_effect: text,
    attack_effect_point: text,
    fire_sound: text,
  },
  [
    { id: ATTACK.rifle, bullet_group: '1', attack_effect: 'Effect_muzzle_small', fire_sound: 'army_atk' },
    { id: ATTACK.tank, bullet_group: '2', attack_effect: 'Effect_muzzle_big', fire_sound: 'building_atk' },
    { id: ATTACK.ship, bullet_group: '3', attack_effect: 'Effect_muzzle_big', fire_sound: 'building_atk' },
    { id: ATTACK.missile, bullet_group: '4', fire_sound: 'missile_launch' },
    { id: ATTACK.hero, bullet_group: '5', attack_effect: 'Effect_muzzle_hero', fire_sound: 'battle_skill' },
  ],
)
