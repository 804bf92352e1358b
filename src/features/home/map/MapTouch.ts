import { EventId, GameConst, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { TouchPoint } from '@/display/map'
import { DOUBLE_TAP, distance, host, type Point, point, screen } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import { isOnFigure } from '../items/isOnFigure'
import type { Movable } from '../items/Movable'
import { settleAt } from '../items/moveHome'
import type { ObstacleItem } from '../obstacles/ObstacleItem'
import type { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'
import { itemUnder } from './itemUnder'

const { BaseItemType, BuildingType, GuideState, MapPointType, UserSettingKey } = GameDefine
/** Buildings of these types can be dragged without being picked first: barracks and houses. */
const EASY: readonly (number | undefined)[] = [BuildingType.Barracks, BuildingType.House]
/** A touch that moves further than this, in screen pixels, is not a tap. */
const STILL = 5
/** Seconds after which a resting touch becomes a long press, and the player level that enables it. */
const PRESS = { after: 0.3, level: 5 }
/** Zoom limits for beginners, who may not zoom far out. */
const NEAR = { level: 5, zoom: 0.8, inTutorial: 1.2 }
/** Seconds until a new item that has been dragged rests on its cell. */
const RESTS_AFTER = 0.15
/** Pixels around the screen, beyond which a new item counts as given up. */
const AROUND = 100
/** Pixels by which an item's figure reaches above its cell. */
const HEAD = 15
/** How high the middle of a unit's figure is over its place. */
const WAIST = 30

/** Touch input on the map: taps, long presses and item drags. Any other touch moves the camera. */
export class MapTouch {
  /** True during a touch; additional fingers don't start another. */
  private TouchAction = false
  /** True while the finger has not moved from where it landed. */
  Touching = false
  private TouchTime = 0
  private LongTouchingItem: Movable | null = null
  /** The item on which the touch began. */
  TouchingItem: Movable | null = null
  /** The touched item already handled the tap on touch start. */
  private hasAnswered = false
  /** When the finger is on a roof that overlaps another item's cell, the item that a swipe would drag. */
  private behindRoof: Movable | null = null
  /** The item that the player is holding. */
  HoldingItem: Movable | null = null
  private lastTap = { time: Number.NEGATIVE_INFINITY, onScreen: point(), onMap: point() }

  /** Passes a tap to the building; returns false when it takes no taps now. */
  BuildingClicked(this: HomeMap, item: BuildingItem): boolean {
    return !this.VisitHome && !this.AddingItem && item.click()
  }

  ArmyClicked(this: HomeMap, item: ArmyItem): boolean {
    if (this.VisitHome || this.AddingItem || !item.ArmyData) return false
    item.ArmyItemClick()
    return true
  }

  // ── touch start ──

  onTouchBegin(this: HomeMap, first: TouchPoint | undefined): unknown {
    if (!first || this.TouchAction) return false
    this.TouchAction = this.Touching = true
    this.TouchTime = 0
    this.LongTouchingItem = this.behindRoof = null
    this.beginDrag(first.localPoint)
    this.stillFinger.land(first)
    UI.CloseUI('BuildingListPanel')
    // A finger on a bubble isn't among `all`, and still makes a pinch of the second one.
    const grabbed = this.touchPoints.length === 1 ? this.grab(first.localPoint) : null
    this.HoldingItem = grabbed
    if (grabbed) this.SetEnableScrollMap(false)
    else EVENT.emit(EventId.BaseItemHoldDown)
    return false
  }

  /** The item that this touch grabs immediately, if any. */
  private grab(this: HomeMap, finger: Point): Movable | null {
    const { AddingItem } = this
    if (AddingItem) return isUnder(finger, AddingItem) ? AddingItem : null
    const seen = free(itemUnder(this, finger))
    const onCell = free(this.getBaseItemByMapPos(GameTools.getMapPos(finger)))
    if (onCell?.Holding) return this.take(onCell)
    if (seen && (seen === onCell || seen.Holding || isOnBody(finger, seen, onCell))) return this.take(seen)
    // On a building a tap or a press means the picture under the finger; a swipe goes by the cell, or pans.
    this.TouchingItem = seen
    this.hasAnswered = false
    this.behindRoof = onCell
    return null
  }

  private take(this: HomeMap, item: Movable): Movable | null {
    if (!item.SelectEnable) settleAt(item, item.Pos, 0)
    this.TouchingItem = item
    this.hasAnswered = false
    if (item.Holding) {
      item.HoldingClick()
      this.hasAnswered = isEasy(item)
      return item
    }
    if (!isEasy(item)) return null
    EVENT.emit(EventId.BaseItemHoldDown)
    item.HoldingUp()
    this.hasAnswered = true
    this.tapItem(item)
    return item.Holding ? item : null
  }

  private tapItem(this: HomeMap, item: Movable): boolean {
    return isUnit(item) ? this.ArmyClicked(item as ArmyItem) : this.BuildingClicked(item as BuildingItem)
  }

  // ── touch move ──

  onTouchMove(this: HomeMap, first: TouchPoint | undefined, all: readonly TouchPoint[]): unknown {
    this.CloseUnlockingTile()
    if (!first) return false
    if (all.length > 1) {
      this.keepNear()
      this.endPress(false)
      this.stillFinger.zoom()
      this.letGo(false)
      return false
    }
    this.stillFinger.follow(first)
    if (distance(first.point, first.startPoint) > STILL) this.beginSwipe()
    if (this.HoldingItem) this.BuildingMove(first.localPoint)
    if (this.AddingItem && this.isFarOut(this.AddingItem)) this.CancleBuildBuilding(this.AddingItem)
    return false
  }

  private beginSwipe(this: HomeMap) {
    this.endPress(true)
    const item = free(this.behindRoof)
    this.behindRoof = null
    if (item?.isLive()) this.HoldingItem = this.take(item)
  }

  keepNear(this: HomeMap) {
    if (DATA.UserData.Level > NEAR.level) return
    const { IsInGuide, GuideStep } = service('tutorial')
    this.MIN_SCALE = IsInGuide && GuideStep <= GuideState.ProductArmy ? NEAR.inTutorial : NEAR.zoom
  }

  private isFarOut(this: HomeMap, item: Movable): boolean {
    const { x, y } = this.convertContainerToWorldPos(item.node.position)
    const { width, height } = screen.visible
    return x < -AROUND || y < -AROUND || x > width + AROUND || y > height + AROUND
  }

  // ── touch end ──

  onTouchEnd(this: HomeMap, first: TouchPoint | undefined, _all: readonly TouchPoint[]): unknown {
    this.TouchAction = false
    this.endPress(false)
    if (first) this.stillFinger.follow(first)
    const isTap = first && distance(first.point, first.startPoint) < STILL
    const hasSlid = first && this.hasSlid(first)
    try {
      const staysPicked = isTap ? this.tap(first.localPoint, hasSlid) : false
      this.letGo(staysPicked)
    } finally {
      this.SetEnableScrollMap(true)
      this.CloseUnlockingTile()
    }
    if (this.AddingItem) this.cpnScheduleOnce(this, this.clearNewItem, RESTS_AFTER)
    return false
  }

  clearNewItem(this: HomeMap): void {
    this.AddingItem?.clearFunctionTile()
  }

  /** A cancelled touch is handled like a touch end. */
  onTouchCancel(this: HomeMap, first: TouchPoint | undefined, all: readonly TouchPoint[]): unknown {
    return first && this.onTouchEnd(first, all)
  }

  /** Whether a double tap has hit something else than before, as the view moves to what was tapped. */
  private hasSlid({ point: onScreen, localPoint: onMap }: TouchPoint): boolean {
    const last = this.lastTap
    this.lastTap = { time: host().now(), onScreen, onMap }
    const isAgain =
      this.lastTap.time - last.time < DOUBLE_TAP.within &&
      distance(last.onScreen, onScreen) < DOUBLE_TAP.reach
    return isAgain && distance(last.onMap, onMap) > DOUBLE_TAP.reach
  }

  /** Handles a tap; returns true when the item stays selected. */
  private tap(this: HomeMap, finger: Point, hasSlid = false): boolean {
    const item = itemUnder(this, finger)
    if (isMovable(item)) {
      const staysPicked = item === this.TouchingItem && (this.hasAnswered || this.tapItem(item))
      if (item.Holding) item.clearMarks()
      return staysPicked
    }
    if (item && !hasSlid) this.ObstaleClick_new(item as ObstacleItem)
    return false
  }

  private letGo(this: HomeMap, staysPicked: boolean) {
    const item = this.HoldingItem
    try {
      this.putUnderNode()
      this.MoveItemPutDown()
      if (!staysPicked) item?.HoldingDown()
    } finally {
      this.HoldingItem = this.TouchingItem = this.behindRoof = null
    }
  }

  // ── long press ──

  /** Called each frame: scrolls the view during a drag and tracks the long press. */
  followTouch(this: HomeMap, dt: number): void {
    if (this.HoldingItem?.isLive()) {
      this.checkViewOnDrag(dt)
      this.restDrag(dt)
    }
    if (!this.Touching || this.LongTouchingItem || this.AddingItem) return
    this.TouchTime += dt
    if (this.TouchTime <= PRESS.after || DATA.UserData.Level < PRESS.level) return
    this.LongTouchingItem = this.TouchingItem
    this.LongTouchingItem?.LongHoldingUp()
  }

  /** Ends the press. The button shown by a long press stays unless the finger moved away. */
  private endPress(movedAway: boolean) {
    this.Touching = false
    const item = this.LongTouchingItem
    this.LongTouchingItem = null
    if (item?.isLive() && (movedAway || !item.HasLongTouchUp)) item.LongHoldingDown()
  }
}

const isMovable = (item: BaseItem | null): item is Movable =>
  item !== null && item.ItemMPType !== MapPointType.Obstacle

const isUnit = (item: Movable) => item.ItemType === BaseItemType.Army

/** Players take a unit by its head, which reaches over the cell behind. Of two units the one nearer to the finger counts. */
function isOnBody(finger: Point, unit: Movable, behind: Movable | null): boolean {
  const off = ({ node: { x, y } }: Movable) => distance(finger, point(x, y + WAIST))
  return isUnit(unit) && !(behind && isUnit(behind) && off(behind) < off(unit))
}

/** Returns the item if it can be dragged: movable and not part of a running merge. */
const free = (item: BaseItem | null) => (isMovable(item) && !item.merging ? item : null)

/**
 * Whether a finger grabs the new item. Only one of a single cell may be grabbed anywhere around it; a finger beside a larger
 * one moves the map.
 */
function isUnder(finger: Point, item: Movable): boolean {
  const middle = item.getCenterPointPosInMap()
  const [aside, up] = [Math.abs(finger.x - middle.x), finger.y - middle.y]
  if (item.Width === 1 && item.Height === 1)
    return aside <= GameConst.BW / 2 && up >= -GameConst.BH / 2 && up <= GameConst.BH / 2 + HEAD
  const { x, y } = GameTools.getMapPos(finger)
  const isOnRoof = up > 0 && isOnFigure(item, finger)
  return isOnRoof || item.CheckItemInPoint(GameTools.getPosIdByMapPos(x, y))
}

/** Whether the item can be dragged on the first touch, without selecting it first. */
function isEasy(item: Movable): boolean {
  if (isUnit(item)) return (item as ArmyItem).ArmyData?.Normal ?? false
  const { BuildingData, ItemData } = item as BuildingItem
  const isOn = DATA.UserData.getCommonLocalData(UserSettingKey.EasyMove, 1) === 1
  return isOn && BuildingData !== null && BuildingData.Broken !== 1 && EASY.includes(ItemData?.type)
}
