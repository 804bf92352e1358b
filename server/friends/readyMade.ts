import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'
import { isNeighbour, neighboursOf } from '../world/neighbours/neighbours'
import { ask, befriend } from './friendships'

/** A ready-made friend of every finished player, whose island can be visited. */
export const NEIGHBOUR = 'rich:neighbour'
/** Places in the list of neighbours: a rich player's friends, and who has asked him how many seconds ago. */
const FRIENDS = [9, 3, 6, 1, 17, 4, 12]
const ASKERS: [place: number, content: string, age: number][] = [
  [7, 'Lovely island!', 5 * 3600],
  [14, 'Hello, neighbour', 20 * 60],
]

const circleOf = slice(() => ({ isMade: false }))

export function meetRichFriend(player: Player): void {
  if (player.kind === 'finished' && !isNeighbour(player)) befriend(player, player.server.player(NEIGHBOUR))
}

/** Runs at a rich player's first login: making the neighbours while he is furnished would recurse. */
export function meetNeighbours(player: Player): void {
  if (player.kind !== 'rich' || circleOf(player).isMade) return
  circleOf(player).isMade = true
  const neighbours = neighboursOf(player.server)
  for (const place of FRIENDS) befriend(player, neighbours[place]!)
  for (const [place, content, age] of ASKERS) ask(neighbours[place]!, player, content, seconds() - age)
}
