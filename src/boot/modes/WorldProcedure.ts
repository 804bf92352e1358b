import { SoundPath } from '@/core/sound'
import { findService } from '@/framework/service'
import { SceneName } from '../scenes/SceneName'
import { SceneProcedure } from './SceneProcedure'

const CHECK_EVERY = 200

/** The world that all players share. */
export class WorldProcedure extends SceneProcedure {
  constructor() {
    super(SceneName.WORLD, SoundPath.World_BG)
  }

  override OnStart(): void {
    this.playMusic()
    this.enter(finish => this.OnLoaded(finish))
  }

  /** The clouds part when the map is drawn and its first area is on its way. */
  OnLoaded(finish: () => void): void {
    if ((findService('worldMapModel')?.initMapState ?? 0) >= 1) finish()
    else this.after(CHECK_EVERY, () => this.OnLoaded(finish))
  }
}
