import { EventId } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  CameraTarget,
  CONST_FIRST_ARMY_BUILDING_ID,
  GuideAreaId,
  reportTutorial,
  SceneEffect,
  SceneKind,
  type StoryScene,
} from '@/features/tutorial'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { HomeMap } from '../map/HomeMap'

/** Scene ids: the last one before the city backdrop, the first with everything on the island in view, the last. */
const [LAST_OVER_CITY, FIRST_ON_ISLAND, LAST] = [5, 9, 14]
const SCROLL_LOCK = 'new_guide'
/** In seconds. */
const [BOAT, CAMERA] = [5, 2]

/** Plays the opening story on the island, a scene at a time. A scene that lacks its row, building or units is skipped. */
export class OpeningStory {
  private readonly tutorial = service('tutorial')

  constructor(private readonly map: HomeMap) {}

  playNext(): void {
    // A login may have ended the story in its middle.
    if (!this.tutorial.isStoryPlaying) return this.clearStage()
    const scene = this.tutorial.getNextNewGuideStep()
    if (!scene) return this.end()
    this.setStage(scene)
    if (scene.t === SceneKind.Dialog) this.speak(scene)
    else if (scene.t === SceneKind.Camera) this.moveCamera(scene)
    else if (scene.param === SceneEffect.Intro) UI.OpenUI('NewGuideNickPanel', scene)
    else if (scene.param === SceneEffect.March) this.march(scene)
    else if (scene.param === SceneEffect.Boat) this.landBoat(scene)
    else UI.OpenUI('NewGuideEffectBoomPanel', scene)
  }

  private setStage({ id, close_effect }: StoryScene) {
    if (id <= LAST_OVER_CITY) UI.OpenUI('NewguideCity')
    if (id >= FIRST_ON_ISLAND) EVENT.emit(EventId.GuideShowArmy2)
    if (!close_effect) return
    UI.CloseUI('NewGuideEffectBoomPanel', false)
    EVENT.emit(EventId.GuideShowBingYing)
  }

  private speak(scene: StoryScene) {
    const line = TABLE.getTableDataById('dialog', scene.param)
    if (!line) {
      X.log(`HomeMap initTasks error can't find dialog_key ${scene.param}`)
      return this.skip(scene)
    }
    this.map.showAnyDialog(scene, line)
    this.map.SetEnableScrollMap(false, SCROLL_LOCK)
  }

  /** The player's first soldiers walk out of the barracks. */
  private march(scene: StoryScene) {
    const { map, barracks } = this
    const units = map.ArmyItems.filter(({ ItemData }) => ItemData)
    reportTutorial(scene.open_bi)
    if (!barracks || units.length === 0) return this.skip(scene)
    EVENT.emit(EventId.GuideShowBingYing)
    UI.OpenUI('NewGuideBlockPanel')
    const door = GameTools.getMapPosByPosId(barracks.RealPos)
    for (const unit of units) {
      const { x, y } = GameTools.getMapPosByPosId(unit.RealPos)
      map.simulateArmyMove(0, unit.ItemId, door.x, door.y, x, y, () => {
        EVENT.emit(EventId.GuideShowArmyWithPosition, unit.RealPos)
        if (unit !== units.at(-1)) return
        this.pass(scene)
        this.after(map.newguideSolderDelayTime, () => UI.CloseUI('NewGuideBlockPanel', false))
      })
    }
  }

  private landBoat(scene: StoryScene) {
    reportTutorial(scene.open_bi)
    this.map.onCreateOneNpcItemForNewGuide()
    this.after(BOAT, () => this.pass(scene))
  }

  private moveCamera(scene: StoryScene) {
    if (scene.param === CameraTarget.Barracks) this.map.MoveMapToItemCenter(this.barracks?.node)
    else EVENT.emit(EventId.CameraMoveToTileById, GuideAreaId)
    reportTutorial(scene.bi)
    this.pass(scene)
    this.after(CAMERA)
  }

  private end() {
    const { tutorial } = this
    // A stored id that names no scene also ends the story; the step only moves on from the last id.
    tutorial.setNewGuideSubStep(LAST)
    tutorial.changeGuideSetp()
    this.clearStage()
    tutorial.checkGuideTips()
    EVENT.emit(EventId.GuideShowArmy)
    UI.EnableShowMask(false)
  }

  private clearStage() {
    for (const panel of ['NewguideCity', 'NewGuideEffectBoomPanel'] as const) UI.CloseUI(panel, false)
    EVENT.emit(EventId.GuideShowArmy2)
    this.map.SetEnableScrollMap(true, SCROLL_LOCK)
  }

  /** From here on a restart resumes with the following scene. */
  private pass({ id, close_bi }: StoryScene) {
    reportTutorial(close_bi)
    this.tutorial.setNewGuideSubStep(id)
  }

  private skip(scene: StoryScene) {
    this.pass(scene)
    this.playNext()
  }

  private after(seconds: number, finish?: () => void) {
    const goOn = () => {
      finish?.()
      this.playNext()
    }
    this.map.cpnScheduleOnce(this.map, goOn, seconds)
  }

  private get barracks() {
    return this.map.getBuildingItemByBuildingId(CONST_FIRST_ARMY_BUILDING_ID)
  }
}
