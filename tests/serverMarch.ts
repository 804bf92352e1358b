import type { ServerMarch } from '#/protocol/marches'
import { type Coord, MarchState, MarchType } from '@/core/world'

/** A made-up march of another player, on its way to a monster. */
export const serverMarch = (from: Coord, to: Coord, more: Partial<ServerMarch> = {}): ServerMarch => ({
  marchId: 900,
  marchType: MarchType.ATTACK_MONSTER,
  state: MarchState.MARCHING,
  marchStartTime: 0,
  marchArrive: 0,
  returnStartTime: 0,
  returnArriveTime: 0,
  begin: { bx: from.x, by: from.y, bk: 1 },
  target: { tx: to.x, ty: to.y, tk: 1, itemId: 1 },
  uid: 7,
  name: 'Milo',
  ...more,
})
