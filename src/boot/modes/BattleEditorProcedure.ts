import { SoundPath } from '@/core/sound'
import { SceneName } from '../scenes/SceneName'
import { endFastBattle } from './BattleProcedure'
import { SceneProcedure } from './SceneProcedure'

/** The battle editor's mode, for developers; its scene is not shipped. */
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
