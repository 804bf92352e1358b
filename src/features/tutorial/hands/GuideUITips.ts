import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import {
  distance,
  type Node,
  type Point,
  type RichText,
  screen,
  toLocal,
  toWorld,
  worldToScreen,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { findService } from '@/framework/service'
import { isThere, SHOW_AFTER } from './targets'

enum Hint {
  Hand,
  LargeHand,
  Bubble,
}

const SECONDS = { [Hint.Hand]: 3, [Hint.LargeHand]: 300, [Hint.Bubble]: 300 }
/** Seconds for which a target has to stand still. */
const STILL_FOR = 0.1
const BUBBLE_ABOVE = 150
/** Between the bubble and the screen's sides. */
const MARGIN = 12
const WORDS = [
  ['102448', '#000000'],
  ['102449', '#f77a0b'],
  ['102450', '#000000'],
] as const

/** The hand over panels and the main screen. It lives on the canvas that outlasts scenes. */
export class GuideUITips extends ComponentBase {
  static override readonly hears = hearing<GuideUITips>({
    [EventId.ShowGuideUITips]: 'onShowGuideNode',
    [EventId.HideGuideUITips]: 'onHideGuideTips',
  })

  BaseNode!: Node
  Hand!: Node
  /** The bubble that explains the first card of the build bar. */
  Tip3!: Node
  tipLabel!: RichText
  private _target: Node | null = null
  private _type = Hint.Hand

  onShowGuideNode(hint?: { tag: Node; type?: number }): void {
    if (!hint?.tag) return
    this._target = hint.tag
    this._type = hint.type ?? Hint.Hand
    this.cpnScheduleOnce(this, () => this.show(), SHOW_AFTER - STILL_FOR)
  }

  /** Waits for a panel that is still sliding in, or about to. */
  private show(before?: Point) {
    const { _type: type, _target: target, Hand, Tip3 } = this
    if (!isThere(target)) return this.onHideGuideTips()
    const place = this.placeOf(target)
    if (!before || distance(before, place) > 1 || Math.abs(place.y) > screen.visible.height / 2)
      return this.cpnScheduleOnce(this, () => this.show(place), STILL_FOR)
    Hand.active = type !== Hint.Bubble
    if (Hand.active) Hand.scale = type === Hint.LargeHand ? 1.5 : 1
    else {
      Tip3.active = true
      this.tipLabel.text = WORDS.map(([id, color]) => `<color=${color}>${LOCAL.getText(id)}</color>`).join('')
    }
    // The words stand where the quest rests while the build bar is open.
    findService('mainHints')?.coverQuest(Tip3.active)
    // The target moves when the phone is turned.
    const follow = () => (isThere(target) ? this.moveTo(this.placeOf(target)) : this.onHideGuideTips())
    follow()
    this.cpnUnscheduleAllCallbacks()
    this.cpnSchedule(this, follow, 0)
    this.cpnScheduleOnce(this, this.onHideGuideTips, SECONDS[type])
  }

  private moveTo({ x, y }: Point) {
    const { Hand, Tip3 } = this
    if (Hand.active) return Hand.setPosition(x, y)
    const reach = (screen.visible.width - Tip3.width) / 2 - MARGIN
    Tip3.setPosition(Math.min(Math.max(x, -reach), reach), y + BUBBLE_ABOVE)
  }

  private placeOf(target: Node): Point {
    return toLocal(this.BaseNode, worldToScreen(target, toWorld(target.parent!, target.position)))
  }

  onHideGuideTips(): void {
    this.cpnUnscheduleAllCallbacks()
    this.Hand.active = this.Tip3.active = false
    this._target = null
    findService('mainHints')?.coverQuest(false)
  }
}
