import province from '#/content/tables/world/province'
import { Dice } from '../../core/Dice'
import type { GameServer } from '../../core/GameServer'
import type { Player } from '../../core/Player'
import { islandOf } from '../../home/islands'
import { progressOf } from '../../player/progress'
import { profileOf } from '../../profile/feature'
import { lifeOf } from '../age'
import { centreOf, FIRST_PROVINCE, settle } from '../cities/settling'
import { worldOf } from '../World'
import { grow } from './life'

const MEN =
  'Milo,Bo,Old Iron,Otto,Jasper,Kenji,Ivan,Rusty,Teo,Hugo,Amir,Finn,Big Wen,Anton,Sparks,Leo,Tomas,Haru,Basil,Diego,Emil,Ravi,Gus,Yuri'
const WOMEN =
  'Pia,Vera,Nell,Mei,Olga,Juno,Hana,Greta,Zoe,Aunt Dot,Lina,Sofia,Yuki,Marta,Ada,Bree,Noor,Katya,Poppy,Ines,Suki,Wanda,Tess,Lulu'
const PEOPLE = [
  { gender: 1, names: MEN.split(','), heads: ['boy', 'smith', 'dj', 'rocker'] },
  { gender: 2, names: WOMEN.split(','), heads: ['girl', 'scarfed', 'star', 'granny'] },
]
const COUNT = 48
/** How many neighbours live around the ready-made players. The others share the remaining provinces. */
const AT_HOME = 20

/** The ready-made people of the world: ordinary players who never log in. They are made when first asked for. */
export function neighboursOf(server: GameServer): readonly Player[] {
  const life = lifeOf(server)
  if (life.people.length === 0) life.people = Array.from({ length: COUNT }, (_, i) => moveIn(server, i))
  return life.people
}

const ACCOUNT = 'finished:neighbour-'
export const isNeighbour = ({ account }: Player): boolean => account.startsWith(ACCOUNT)

function moveIn(server: GameServer, index: number): Player {
  const { gender, names, heads } = PEOPLE[index % 2]!
  const nth = Math.floor(index / 2)
  const player = server.player(ACCOUNT + index)
  Object.assign(profileOf(player), { nickname: names[nth], avatarurl: heads[nth % heads.length], gender })
  // His first town is that of a finished player.
  islandOf(player)
  Object.assign(progressOf(player), { level: 1, exp: 0 })
  grow(player, index)

  const others = province.rows.filter(({ id }) => id !== FIRST_PROVINCE)
  const home = index < AT_HOME ? FIRST_PROVINCE : others[index % others.length]!.id
  // Later ones live farther out, so the first screen always has company.
  const reach = index < AT_HOME ? 3 + index : 7
  const roll = new Dice(index)
  const { x, y } = centreOf(home)
  const near = { x: x - reach + roll.below(2 * reach), y: y - 2 * reach + roll.below(4 * reach) }
  settle(worldOf(server), player, home, near)
  return player
}
