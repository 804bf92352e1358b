/*
 * Builds the table of projectiles from a helper that fills in what they have in common. Rows with
 * the same `group_id` make up one attack, told apart by their delays.
 */
import { float, int, text } from '../columns'
import { type RowSource, table } from '../Table'

/**
 * The helper leaves some of these unset, such as `fire_sound` and `hit_time`; the table stores
 * them as empty or 0.
 */
const columns = {
  id: int,
  /** All of a group fly in one attack. */
  group_id: int,
  /** Seconds. The battle waits for their sum: keep it below 1. */
  delay: float,
  flying_upeffect: float,
  flying_downeffect: float,
  bullet_upeffect: text,
  bullet_downeffect: text,
  bullet_speed: float,
  shoot_point: text,
  bullet_sound: text,
  fire_sound: text,
  hit_sound: text,
  special: text,
  hit_effect: text,
  dodge_land: text,
  dodge_sea: text,
  dodge_air: text,
  number_delay: float,
  randomPos: float,
  hit_time: float,
} as const

/**
 * Only "hit_small" sounds like a light hit; any other effect name, a new one included, gets
 * "battle_burst".
 */
const bullet = (
  id: number,
  group_id: number,
  name: string,
  hit: string,
  delay = 0,
): RowSource<typeof columns> => ({
  id,
  group_id,
  delay,
  flying_upeffect: 0.4,
  flying_downeffect: 0.3,
  bullet_upeffect: `Effect_${name}_up`,
  bullet_downeffect: `Effect_${name}_down`,
  bullet_speed: 1,
  shoot_point: '0',
  hit_effect: `Effect_${hit}`,
  hit_sound: hit === 'hit_small' ? 'battle_hit' : 'battle_burst',
  dodge_land: 'Effect_miss_land',
  dodge_sea: 'Effect_miss_sea',
  dodge_air: 'Effect_miss_air',
  number_delay: 0,
})

/**
 * Ids and groups part after the tank's second shell: bullet 4 is group 3.
 */
export default table('bullet', columns, [
  bullet(1, 1, 'bullet', 'hit_small'),
  // A tank fires twice.
  bullet(2, 2, 'shell', 'hit_big'),
  bullet(3, 2, 'shell', 'hit_big', 0.15),
  bullet(4, 3, 'shell', 'hit_big'),
  bullet(5, 4, 'rocket', 'hit_big'),
  bullet(6, 5, 'star', 'hit_hero'),
])
