import { GLOBAL } from '@/data'
import { device, director, loadScene, setTimer, stage } from '@/engine'
import { X } from '@/framework/errors'
import { forgetPlayer, provide, serviceInUse } from '@/framework/service'
import { NET } from '@/net'
import { PF } from '@/platform'
import { PROCE } from '../modes'
import { SceneName } from '../scenes/SceneName'

declare module '@/framework/service' {
  interface Services {
    resetGame: typeof ResetGame
  }
}

const RETRY_AFTER = 1000

/** Brings the player back to the start of the game. */
export const ResetGame = {
  /** Tutorial steps already reported to analytics since the last reset. */
  _guide_records: new Set<string>(),

  /** `forceReset` restarts the whole app, scripts included; otherwise only the player's state is dropped. */
  doResetGame(forceReset: boolean): void {
    if (forceReset) return device().restart()
    PROCE.Run(null)
    director.paused = true
    NET.resetGame()
    const canvas = serviceInUse('ui')?.UICanvasNode
    if (canvas) {
      stage.release(canvas)
      canvas.destroy()
    }
    // Deferred, because the caller may still be using what the reset destroys.
    setTimer(() => {
      ResetGame.purgeData()
      loadLogin()
    })
  },

  /**
   * Drops the player's state and all services that may hold part of it. Each is recreated on next use. The texts, the
   * tables and the sound settings stay.
   */
  purgeData(): void {
    forgetPlayer()
    GLOBAL.LOADING_FLAG = 0
    ResetGame._guide_records.clear()
    PF.GC()
  },

  /** Records a tutorial step; returns false if it was already recorded. */
  addGuideRecord(key: string): boolean {
    if (ResetGame._guide_records.has(key)) return false
    ResetGame._guide_records.add(key)
    return true
  },
}

/** The first scene. What it needs may fail to arrive, so it is asked for until it comes. */
export function loadLogin(): void {
  loadScene(SceneName.LOGIN, error => {
    if (!error) {
      director.paused = false
      return
    }
    X.error('load login scene error!!!', error)
    setTimer(loadLogin, RETRY_AFTER)
  })
}

provide('resetGame', () => ResetGame)

// For the app that holds the game, and the developer's console.
Object.assign(globalThis, { ResetGame })
