import type { VisitedHome } from '#/protocol/home'
import { SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { SceneName } from '../scenes/SceneName'
import { SceneProcedure } from './SceneProcedure'

/** A visit to another player's island, as the store describes it. It ends with this mode, whatever comes next. */
export class HomeOtherProcedure extends SceneProcedure {
  private visited?: VisitedHome

  constructor() {
    super(SceneName.HOMEOTHER, SoundPath.CITY_BG)
  }

  override OnStart(): void {
    this.visited = DATA.UserData.VisitData
    this.enter()
    this.playMusic()
  }

  override OnEnd(): void {
    super.OnEnd()
    // From one visit to the next, the store holds the next one already.
    if (DATA.UserData.VisitData === this.visited) DATA.UserData.endVisit()
  }
}
