/*
 * Opens the march panels on a made-up march. `marching` hands the record to the handler in
 * `MARCHES` and returns what was stored, of which the panels get either the id or the whole
 * object.
 */
import type { ServerMarch } from '#/protocol/marches'
import { serverMarch } from '#/tests/serverMarch'
import { MarchType } from '@/core/world'
import { DATA } from '@/data'
import { MARCHES } from '@/features/world/marches/Marches'
import { UI } from '@/ui'

/** A march of the player's own, a third of its way out. */
function marching(more: Partial<ServerMarch> = {}) {
  const { ServerTime: now, UserData } = DATA
  // Started 100 seconds ago and arriving in 200, so 100 of 300 seconds have passed.
  const own = { uid: Number(UserData.UID), name: 'Vera', marchStartTime: now - 100, marchArrive: now + 200 }
  // `more` overrides `own`, which is how the transport gets `uid` 7 in place of the player's.
  const marchInfo = serverMarch({ x: 128, y: 384 }, { x: 141, y: 377 }, { ...own, ...more })
  MARCHES.worldMarchDataHandler({ marchInfo })
  // The map is keyed by the id as a string, and has the march only after the handler above has
  // run.
  return MARCHES.march.get(String(marchInfo.marchId))!
}

export default {
  'My march': () => UI.OpenUI('WorldUIMarchDetailInfo', marching().marchId),
  'A transport': () =>
    UI.OpenUI(
      'WorldUIMarchDetailInfo',
      marching({ uid: 7, name: 'Old Iron', marchType: MarchType.AIR_DROP_TRANSPORT }).marchId,
    ),
  'Speed up a march': () => UI.OpenUI('WorldMarchSpeedUp', marching()),
}
