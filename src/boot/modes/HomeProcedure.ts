import { GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { LoadManager, UI } from '@/ui'
import { SceneName } from '../scenes/SceneName'
import { fetchFigures } from './fetchFigures'
import { SceneProcedure } from './SceneProcedure'

type Step = () => void

/** Milliseconds after which the island has all that it needs first. */
const CALM = 15_000

/** The player's own island. */
export class HomeProcedure extends SceneProcedure {
  /** Uncovers the island. The map calls this each time it has been built. */
  static loadOverCB: Step | null = null

  constructor() {
    super(SceneName.HOME, SoundPath.CITY_BG)
  }

  override OnStart(): void {
    this.enter(
      finish => {
        HomeProcedure.loadOverCB = finish
      },
      next => {
        welcomeNewPlayer()
        next()
      },
    )
    fetchFigures()
    this.playMusic()
    this.after(CALM, () => {
      const { Level, OpenWorldLevel = 0 } = DATA.UserData
      if (Level >= OpenWorldLevel) SOUND.prepareBg(SoundPath.World_BG)
    })
  }
}

/** Runs under the closed clouds, so that what it opens stands over the new scene. */
function welcomeNewPlayer() {
  const tutorial = service('tutorial')
  if (tutorial.GuideStep > GameDefine.GuideState.Hello) return
  if (tutorial.playerNewGuide()) {
    LoadManager.loadPrefab('ko_prefab/ui/NewguideCity')
    LoadManager.loadPrefab('ko_prefab/ui/NewGuideEffectBoomPanel')
    LoadManager.loadSkeleton('new_guide/ydy', null)
    return
  }
  service('analytics').PostUserGuide({ guideid: '7000' })
  UI.OpenUI('NpcPlayerGuidePanel')
}
