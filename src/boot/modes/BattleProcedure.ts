/*
 * Runs the battle scene behind two load flags, one for the army figures and one for the battle
 * prefabs. Loading starts before the scene is entered; a poll then holds back the scene's finish
 * callback until both flags are set, while a second timer repeats loads that haven't succeeded.
 * Leaving closes the panels and resets the speed.
 */
import { SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import { Prefab } from '@/engine'
import { ErrorInfo, ErrorUtils, X } from '@/framework/errors'
import { FMessage } from '@/framework/messages'
import { LoadManager, UI } from '@/ui'
import { SceneName } from '../scenes/SceneName'
import { SceneProcedure } from './SceneProcedure'

declare module '@/framework/messages' {
  interface MessageData {
    NBattle_Enter: undefined
    NBattle_Leave: undefined
    /** The battle's speed; 1 is normal. */
    NBattle_TimeZoom: number
  }
}

/**
 * Both in milliseconds.
 */
const CHECK_EVERY = 500
const LOAD_AGAIN_AFTER = 5000

/** A battle in its own scene. Sound stays off until everything has loaded. */
export class BattleProcedure extends SceneProcedure {
  loadArmySuccess = false
  loadBattleSuccess = false

  constructor() {
    super(SceneName.BATTLE, SoundPath.BATTLE_BG)
  }

  /**
   * A failed load leaves its flag false, so the battle stays closed until a repeat succeeds.
   */
  private get isReady(): boolean {
    return this.loadArmySuccess && this.loadBattleSuccess
  }

  override OnStart(): void {
    this.load()
    this.enter(finish => this.onLoadSence(finish))
  }

  override OnEnd(): void {
    super.OnEnd()
    for (const panel of ['BattleWinPanel', 'BattleLosePanel', 'ConfirmPanel'] as const) UI.CloseUI(panel)
    UI.CloseAllUI()
    endFastBattle()
  }

  onLoadSence(finish: () => void): void {
    this.waitFor(finish)
    this.loadAgain()
  }

  private waitFor(finish: () => void) {
    this.after(CHECK_EVERY, () => {
      if (!this.isReady) return this.waitFor(finish)
      UI.CloseAllUI()
      // An error in finish is reported here, so the music still starts.
      try {
        finish()
      } catch (error) {
        ErrorUtils.errorMessage(
          new ErrorInfo({ errMsgInfo: error, funcName: 'onLoadSence', customInfo: 'BattleProcedure' }),
        )
      }
      this.playMusic()
    })
  }

  /**
   * Rearms itself every 5 s until both flags are set, without a limit.
   */
  private loadAgain() {
    this.after(LOAD_AGAIN_AFTER, () => {
      if (this.isReady) return
      X.log('5S  重试下载战斗资源！')
      this.load()
      this.loadAgain()
    })
  }

  private load() {
    // Cleared on each call, so a repeat caused by the prefabs alone waits for the figures again.
    this.loadArmySuccess = false
    const figures = Object.values(TABLE.getTableGroup('model') ?? {}).flatMap(row => [
      `ko_prefab/army/${row.model_down}`,
      `ko_prefab/army/${row.model_up}`,
    ])
    // Rows may share a model, so the set asks for each path once. Without the table the list is
    // empty.
    LoadManager.loadResourceArray([...new Set(figures)], null, error => {
      if (error) X.error('battle figures', error)
      else this.loadArmySuccess = true
    })
    // The folder stays loaded for later battles.
    if (this.loadBattleSuccess) return
    LoadManager.loadResourceDir('ko_prefab/battle', Prefab, null, error => {
      if (error) X.error('battle prefabs', error)
      else this.loadBattleSuccess = true
    })
  }
}

/** Resets the battle speed that the player chose to normal. */
export const endFastBattle = () => new FMessage('NBattle_TimeZoom', 1).send()
