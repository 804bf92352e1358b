import { serverMarch } from '#/tests/serverMarch'
import { MarchState } from '@/core/world'
import { director } from '@/engine'
import { MARCHES } from '@/features/world/marches/Marches'
import type { Sides } from './Bench'
import { circling, crowdedWorld, marchesAround } from './crowdedWorld'
import { fullIsland } from './fullIsland'
import { finish } from './manySprites'

const [FEW, MANY] = [100, 400]
/** Enough frames for a step to hold one evaluation of all marches. */
const FRAMES = 8

/** The same pan in turns with few marches and with many. */
export async function manyMarches(): Promise<Sides> {
  const { view, map } = await crowdedWorld(await fullIsland(), FEW)
  const anywhere = { x: 0, y: 0 }
  const more = marchesAround(MANY)
    .slice(FEW)
    .map(march => serverMarch(anywhere, anywhere, march))
  let hasMany = false
  function turn() {
    hasMany = !hasMany
    const state = hasMany ? MarchState.MARCHING : MarchState.ARRIVED_HOME
    for (const march of more) MARCHES.worldMarchDataHandler({ marchInfo: { ...march, state } })
    // The views are made in the first frame.
    for (const _ of [1, 2]) director.frame(0)
    finish(view.renderer.gl)
  }
  const pan = circling(map)
  function play() {
    for (let frame = 0; frame < FRAMES; frame++) pan()
  }
  turn()
  return { ours: play, bare: play, rest: turn }
}
