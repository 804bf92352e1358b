import { SoundPath } from '@/core/sound'
import { SceneName } from '../scenes/SceneName'
import { SceneProcedure } from './SceneProcedure'

/** A visit to another player's island. */
export class HomeOtherProcedure extends SceneProcedure {
  constructor() {
    super(SceneName.HOMEOTHER, SoundPath.CITY_BG)
  }

  override OnStart(): void {
    this.enter()
    this.playMusic()
  }
}
