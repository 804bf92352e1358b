import { GLOBAL } from '@/data'
import { device, director, loadScene, setTimer, stage } from '@/engine'
import { X } from '@/framework/errors'
import { provide, purgeServices, serviceInUse } from '@/framework/service'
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
  /** Steps of the tutorial that analytics have heard of since the last reset. */
  _guide_records: new Set<string>(),

  /** With force everything starts anew, scripts included. Else only what belongs to the player goes. */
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
    // Whoever asked for the reset may still use what it ends.
    setTimer(() => {
      ResetGame.purgeData()
      loadLogin()
    })
  },

  /** The player's state and all services that hold some of it. Each is made anew when it is next used. */
  purgeData(): void {
    purgeServices()
    GLOBAL.LOADING_FLAG = 0
    ResetGame._guide_records.clear()
    PF.GC()
  },

  /** False for a step that is known. */
  addGuideRecord(key: string): boolean {
    if (ResetGame._guide_records.has(key)) return false
    ResetGame._guide_records.add(key)
    return true
  },
}

function loadLogin() {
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
