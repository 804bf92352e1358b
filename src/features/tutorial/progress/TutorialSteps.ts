import { EventId, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { NET, RequestId } from '@/net'
import type { GuideData } from './GuideData'
import { FIRST_ARMY, GuideAreaId, UnLockBuildingIds } from './places'

const { AbTestType, FunctionKey, GuideState } = GameDefine

/** Under the player's id, on the device. */
const STEP = '_GuideStep'
const SUB_STEP = 'sub_step'
const WORKER_FREED = '_WorkerSaved'

/**
 * How far the player is in the tutorial. The step is worked out from what he has: whoever may have moved it on calls
 * `changeGuideSetp`. It never goes back.
 */
export class TutorialSteps {
  private _step: GameDefine.GuideState = GuideState.None
  private _checkedCurrentUserNewGuide = false
  private _currentUserNewGuide = false
  /** The scene of the opening story that was reached last, and the last of all. */
  private _newGuideSubStepCurrent = 0
  private readonly _newGuideSubStepLast = 14

  get GuideStep(): GameDefine.GuideState {
    return this._step
  }

  get IsInGuide(): boolean {
    return this._step !== GuideState.End && this._step !== GuideState.None
  }

  /** The map's camera stands still meanwhile. */
  checkGuideProductArmy(): boolean {
    return this._step === GuideState.ProductArmy
  }

  /** Which of the two tutorials the player has. The newer one opens with a story. */
  playerNewGuide(): boolean {
    if (!this._checkedCurrentUserNewGuide) {
      this._checkedCurrentUserNewGuide = true
      this._currentUserNewGuide = GameTools.getABTest(AbTestType.NewGuide) >= 1
    }
    return this._currentUserNewGuide
  }

  /**
   * With each login: the server's step, or none when it doesn't know him, or nothing. A phone that was in the background
   * logs in anew in the middle of a deed. While an island shows, that deed itself moves the step on and begins what
   * follows. Worked out here, the step would already be taken when the deed comes to it, and nothing would follow.
   */
  initCurGuideStep(this: GuideData, info: unknown): void {
    if (!DATA.UserData.FunctionOn(FunctionKey.Guide)) {
      this._step = GuideState.None
      return
    }
    if (info === undefined || info === null) return
    const known = Number(info === '' ? GameTools.getStorageUID(STEP) : info) || GuideState.None
    if (this.map) {
      this._step = Math.max(this._step, known)
      return
    }
    this._step = known
    this.checkCurGuideStep()
    GameTools.setNewGuideTypeIfNotExist(0)
    if (this._step !== known) this.saveGuideStep()
  }

  /** True when the step has changed. */
  changeGuideSetp(this: GuideData): boolean {
    const before = this._step
    this.checkCurGuideStep()
    if (this._step === before) return false
    this.saveGuideStep()
    EVENT.emit(EventId.GuideStepChange)
    return true
  }

  /** Works the step out, and tells nobody. */
  checkCurGuideStep(this: GuideData): void {
    this._step = this.findStep()
  }

  private findStep(this: GuideData): GameDefine.GuideState {
    const { UserData } = DATA
    const before = this._step
    const isNew = this.playerNewGuide()
    if (!UserData.FunctionOn(FunctionKey.Guide)) return GuideState.None
    if (before < GuideState.Hello) {
      if (isNew) this.setNewGuideSubStep(0)
      return GuideState.Hello
    }
    if (before === GuideState.Hello && isNew && this.isInStory()) return GuideState.Hello
    const hasWon = UserData.checkAreaUnLock(GuideAreaId)
    if (before <= GuideState.ProductArmy && !UserData.Armys.some(({ Level }) => Level === FIRST_ARMY.level))
      return GuideState.ProductArmy
    if (before <= GuideState.Enemy && !hasWon && !UserData.GetTilePveData(GuideAreaId))
      return GuideState.Enemy
    if (before <= GuideState.PVE && !hasWon) return GuideState.PVE
    if (isNew) this.map?.guideShowWorker()
    else if (before <= GuideState.Help && Number(GameTools.getStorageUID(WORKER_FREED)) !== 1)
      return GuideState.Help
    else if (before <= GuideState.Repair && hasRuins()) return GuideState.Repair
    return GuideState.End
  }

  /** The device knows the step even when the server has not heard of it. */
  saveGuideStep(): void {
    GameTools.setStorageUID(STEP, this._step)
    NET.send(RequestId.SaveGuideStep, { text: String(this._step) })
  }

  // ── the opening story ──

  getNewGuideSubStep(): number {
    return this._newGuideSubStepCurrent
  }

  setNewGuideSubStep(step: number): void {
    this._newGuideSubStepCurrent = step
    GameTools.setStorageUID(SUB_STEP, step)
  }

  /** It goes on after the scene that the device remembers. */
  private isInStory(): boolean {
    const scene = Number(GameTools.getStorageUID(SUB_STEP) ?? 0)
    if (scene === 0) this.setNewGuideSubStep(0)
    else if (scene < this._newGuideSubStepLast) this._newGuideSubStepCurrent = scene
    return scene < this._newGuideSubStepLast
  }
}

const hasRuins = () =>
  DATA.UserData.Buildings.some(
    ({ Broken, BuildingId }) => Broken === 1 && !UnLockBuildingIds.includes(BuildingId),
  )
