import { LocalAssertLoader } from '@/display/assets'
import { Prefab } from '@/engine'

const RESULTS = ['ko_prefab/battle/BattleWinPanel', 'ko_prefab/battle/BattleLosePanel']
let started = false

/** Loads the result panels during the first battle of a run, so that a result shows without a wait. */
export const NBattlePreloader = {
  start(): void {
    if (started) return
    started = true
    for (const path of RESULTS) new LocalAssertLoader(path, Prefab).begin()
  },
}
