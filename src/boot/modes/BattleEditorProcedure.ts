import { SoundPath } from '@/core/sound'
import { SceneName } from '../scenes/SceneName'
import { endFastBattle } from './BattleProcedure'
import { SceneProcedure } from './SceneProcedure'

/** For developers who have its scene; the game ships without. */
export class BattleEditorProcedure extends SceneProcedure {
  constructor() {
    super(SceneName.BATTLEEDITOR, SoundPath.BATTLE_BG)
  }

  override OnStart(): void {
    this.enter()
    this.playMusic()
  }

  override OnEnd(): void {
    super.OnEnd()
    endFastBattle()
  }
}
