import type { SceneName } from '@/boot/scenes'
import { EventId } from '@/core/const'
import { QuestCondition } from '@/core/const/quests'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Button, type Node, type TouchEvent } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { provideInstance, service, withdrawInstance } from '@/framework/service'
import { tip, UI } from '@/ui'
import { isAt } from '@/ui/slots'
import { isThere } from '../hands/targets'
import { GuideData } from '../progress/GuideData'
import { isCovered, isWithin } from '../sight'
import type { FingerView } from './FingerView'
import { findDoubleArmyById, findDoubleArmyByMaxLvId, findDoubleBuildById } from './pairs'
import {
  type GuidedQuest,
  isUnfinished,
  levelFor,
  opensAt,
  type Step,
  shortcut,
  startOf,
  stepOf,
  usualPara,
  wishOf,
} from './questStart'
import { type Found, StepSearch } from './StepSearch'
import { BUBBLE_ROW, StepType } from './steps'

/** Seconds. The tap that starts a step is reported too, and must not end it. */
const ARM_AFTER = 0.1
/** Seconds after which a forced step without a target lets the player go. */
const FORCE_AT_MOST = 15
/** Seconds for which the hint of a quest for trained units stays. */
const TRAINING_HINT = 5
const BUBBLE_WIDTH = 400

/**
 * Leads the player from tap to tap along the rows of "guide_free". A tap on the step's target moves on to the next row,
 * any other reported tap ends the guide. It lives on the canvas above all scenes.
 */
export class TaskGuide extends ComponentBase {
  static override readonly hears = hearing<TaskGuide>({ GuideNodeOnUI: 'AddGuideDelegate' })

  static Instance: TaskGuide | null = null

  view!: FingerView

  CurrGuideData: Step | null = null
  /** Cleared from outside, it silences the guide of a quest. */
  GuideTaskData: GuidedQuest | null = null

  readonly findDoubleBuildById = findDoubleBuildById
  readonly findDoubleArmyById = findDoubleArmyById
  readonly findDoubleArmyByMaxLvId = findDoubleArmyByMaxLvId

  private readonly search = new StepSearch(this)
  private readonly watched = new WeakSet<Node>()
  /** The target is searched or followed, and taps are judged. */
  private Checking = false
  private found: Found | null = null
  private para = -1
  /** There was something to do for the quest when its guide began. */
  private isNeeded = false
  /** The first step of a guide that runs without a quest. */
  private special: Step | null = null
  /** The last target was on the island, whose hand may still show. */
  private usesHand = false
  /** Seconds until the step is armed, until the guide ends by itself, and until a forced step without a target does. */
  private armIn = Infinity
  private endIn = Infinity
  private patience = FORCE_AT_MOST

  override cpnLoad(): void {
    TaskGuide.Instance = this
    provideInstance('taskGuide', this)
    this.view.hide()
  }

  override cpnEnable(): void {
    // The main screen may have started before this prefab had loaded.
    this.AddGuideDelegate(UI.MainUINode)
  }

  override cpnDestroy(): void {
    withdrawInstance('taskGuide', this)
    if (TaskGuide.Instance === this) TaskGuide.Instance = null
  }

  /** A game reset forgets all services, but the canvas and its finger stay. */
  purge(): void {
    this.ResetGuide()
    provideInstance('taskGuide', this)
  }

  get Guiding(): boolean {
    return this.CurrGuideData !== null
  }

  /** What the steps look for, such as a family of buildings; -1 while the guide rests. */
  get TaskPara(): number {
    return this.CurrGuideData ? this.para : -1
  }

  get Target(): Node | null {
    return this.found?.node ?? null
  }

  /** What the search panel of the world map presets. */
  get searchWish() {
    return this.GuideTaskData ?? (this.special && wishOf(this.special, this.para))
  }

  get isTrainingQuest(): boolean {
    return this.GuideTaskData?.condition === QuestCondition.trained
  }

  isForceGuide(): boolean {
    return this.CurrGuideData?.force === 1
  }

  /** Whether only the target may be tapped. A question always may: it comes when the line is lost, at any moment. */
  private get isForcing(): boolean {
    return this.isForceGuide() && !UI.isAsked('ConfirmPanel')
  }

  // ── starting and ending ──

  /** Refused while a guide is armed: reset first. */
  StartTaskGuide(id: number): void {
    const row = TABLE.getTableDataById('task', id)
    this.startQuest(row && { ...row, isMain: true })
  }

  StartDailyTaskGuide(id: number): void {
    const row = TABLE.getTableDataById('dailyTask', id)
    this.startQuest(row && { ...row, isMain: false })
  }

  /** Takes the place of a running guide. */
  StartSpecialGuide(rowId: number, para = -1): void {
    const step = stepOf(rowId)
    if (!step) return
    this.ResetGuide()
    this.special = step
    this.begin(step, para)
  }

  private startQuest(quest: GuidedQuest | undefined) {
    if (this.Checking) return this.view.hide()
    if (!quest) return
    // The seconds of its finger begin with the first target: pointing at the way home would use them up.
    if (quest.condition === QuestCondition.trained && isAt('WorldMap' as SceneName))
      return service('homeTodo').gotoHomeAndDo(() => this.startQuest(quest))
    const { step, para } = startOf(quest)
    this.GuideTaskData = quest
    this.isNeeded = isUnfinished(quest)
    this.special = null
    this.begin(step, para)
  }

  /** A first step that only leads to the present scene is skipped. */
  private begin(start: Step | null, para: number) {
    const step = start && shortcut(start)
    this.para = para > 0 ? para : (step && usualPara(step)) || para
    const opens = step ? opensAt(step, this.para, this.GuideTaskData) : 0
    if (DATA.UserData.Level < opens) {
      tip('100090', opens)
      return this.ResetGuide()
    }
    const first = step && isAt(step.current_scene as SceneName) ? stepOf(step.next_id) : step
    this.enter(first)
    // The finger waits for a button that hasn't opened yet, and shows nothing meanwhile.
    const level = first ? levelFor(first) : 0
    if (DATA.UserData.Level < level) tip('100090', level)
  }

  private enter(step: Step | null) {
    if (this.CurrGuideData?.id === BUBBLE_ROW && this.Target?.isValid) this.Target.active = false
    this.CurrGuideData = step
    this.found = null
    if (step?.type !== StepType.FunctionButton) this.search.building = null
    this.armIn = step ? ARM_AFTER : Infinity
    this.patience = FORCE_AT_MOST
    // Following the finger counts as activity: a hint for idle players would end the guide.
    if (step) GuideData.getInst().ClearCount()
    if (step?.hint) UI.openWhenClear(() => this.CurrGuideData === step && tip(step.hint))
    this.view.letGo()
  }

  /** With the id of the guided quest the island's hand stays, for a restart of the same guide. */
  ResetGuide(taskId = -1): void {
    if (this.usesHand && this.GuideTaskData?.id !== taskId) EVENT.emit(EventId.HideGuideTips)
    this.enter(null)
    this.view.block(false)
    this.Checking = false
    this.endIn = Infinity
    this.GuideTaskData = this.special = null
    this.para = -1
    this.search.buttonName = ''
  }

  GoToNextGuide(): void {
    const next = this.CurrGuideData && stepOf(this.CurrGuideData.next_id)
    if (!next) return this.ResetGuide()
    this.Checking = false
    // The hand stays with its target until it is sent away.
    if (this.usesHand) EVENT.emit(EventId.HideGuideTips)
    this.enter(next)
  }

  // ── taps ──

  /** Every button on the node or below it reports its taps, after its own handlers. */
  AddGuideDelegate(node: Node | null): void {
    if (!node?.isValid) return
    for (const button of node.getComponentsInChildren(Button)) {
      if (this.watched.has(button.node)) continue
      this.watched.add(button.node)
      button.node.on('click', this.ButtonActionCall, this)
    }
  }

  ButtonActionCall({ target }: TouchEvent): void {
    this.CheckClickTarget(target)
  }

  CheckClickTarget(node: Node | null): void {
    if (!this.Checking) return
    if (this.Target && isWithin(node, this.Target)) this.GoToNextGuide()
    // Beside the target of a forced step only a question can be tapped, and its answer leaves the step as it is.
    else if (!node || !this.isForceGuide()) this.ResetGuide()
  }

  // ── the tick ──

  override cpnUpdate100MS(dt: number): void {
    const step = this.CurrGuideData
    if (!step) return
    this.endIn -= dt
    this.armIn -= dt
    const isDone = this.GuideTaskData && this.isNeeded && !isUnfinished(this.GuideTaskData)
    if (isDone || this.endIn <= 0) return this.ResetGuide()
    // The first tick may come at once, so it takes two to be sure of the delay.
    if (this.armIn < -ARM_AFTER / 2) this.Checking = true
    if (!this.Checking || (!this.GuideTaskData && !this.special)) return this.view.hide()
    if (step.force === 1 && !this.Target?.activeInHierarchy) this.patience -= dt
    if (this.patience <= 0) return this.ResetGuide()
    this.view.block(this.isForcing)
    if (this.found) return this.UpdateHands(step, this.found)
    this.usesHand = false
    const found = this.search.find(step)
    if (found) this.show(step, found)
  }

  private show(step: Step, found: Found) {
    const { node, pointer, drag } = (this.found = found)
    const { isTrainingQuest: isRepeated, view } = this
    // The buttons over a building are made when they first show, so nobody has registered them.
    if (step.type !== StepType.Cell) this.AddGuideDelegate(node)
    if (isRepeated) this.endIn = Math.min(this.endIn, TRAINING_HINT)
    this.usesHand = pointer !== 'finger'
    view.begin(node, {
      hand: this.usesHand ? null : isRepeated ? view.Hand2 : view.Hand,
      clickWidth: step.id === BUBBLE_ROW ? BUBBLE_WIDTH : undefined,
    })
    if (step.type === StepType.Area) EVENT.emit(EventId.UnLockTileTips, node)
    if (drag) EVENT.emit(EventId.ShowGuideMoveTips, drag)
    else if (this.usesHand) EVENT.emit(EventId.ShowGuideTips, node)
    else EVENT.emit(EventId.HideGuideTips)
    this.UpdateHands(step, found)
    if (hasRing(step, found)) view.showArrowAni()
  }

  private UpdateHands(step: Step, found: Found) {
    const { node, drag } = found
    if (!isThere(node) || (drag && !isThere(drag.eNode))) return this.ResetGuide()
    // The mask of a forced step lies over popups too, so its finger must stay in reach.
    const isSeen = node.activeInHierarchy && (this.isForcing || !isCovered(node))
    if (hasRing(step, found) && isSeen) this.view.follow(step.offset_y)
    else this.view.hide()
  }
}

/** The arrow flies also to the button over a building, where the island's hand does the pointing. */
const hasRing = ({ type }: Step, { pointer }: Found) =>
  pointer === 'finger' || type === StepType.FunctionButton
