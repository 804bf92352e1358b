/*
 * Shows the units in training with a countdown, and lets the player cancel one or finish training
 * early for gold or items. The content stays hidden until the opening animation ends. From then on
 * a refresh runs each second and redraws from the current training data; if a listed unit is gone,
 * the list is made anew, and an empty list closes the panel. The listed ids, the selected id and
 * the opened flag are shared by these steps, and a unit is looked up by its id each time.
 */
import type { Id } from '#/protocol/core'
import { EventId, GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button, Label, Node, ProgressBar } from '@/engine'
import { confirmCancelTraining } from '@/features/home'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, confirmGold, hasGold, tip, UI } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { TraineeCell } from './TraineeCell'
import { TrainingTimer } from './timers'
import { findTrainee, goldFor, type Trainee, trainees } from './trainees'

const { FunctionKey, GiftShopTabType, ItemType } = GameDefine

const unitOf = ({ armyId }: Trainee) => DATA.UserData.getArmyByArmyUuid(armyId)

/** Units in production before waiting ones, the higher level first. */
const listOrder = (a: Trainee, b: Trainee) =>
  Number(b.isFirst) - Number(a.isFirst) || unitOf(b)!.Level - unitOf(a)!.Level

/** Lists the units in training; cancels one, or finishes one or all early. */
export class ArmySpeedPopup extends BaseUI {
  curCD!: ProgressBar
  leftTime!: Label
  list!: EntryList
  speedUseGold!: Node
  oneSpeedGold!: Label
  allSpeedGold!: Label
  speedUseProp!: Node
  speedUsePropBtn!: Button

  /** Selected whenever the list is made. */
  private defaultId: Id | undefined
  /** The units of the list, in its order. */
  private listed: Id[] = []
  private readonly selected = new Choice<Id>(this, () => this.refresh())
  private readonly asker = new Asker(this)
  private hasOpened = false

  override onShow(para: [unitId: Id]): void {
    super.onShow(para)
    this.defaultId = para[0]
    // A panel that is already open has no animation to wait for, so it lists the units at once.
    if (this.hasOpened) return this.makeList()
    this.showContent(false)
    // A panel can't close while it is being opened.
    if (trainees().length === 0) this.scheduleOnce(() => this.leave())
  }

  override onScaleShowFinished(): void {
    this.hasOpened = true
    this.makeList()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    // The next opening must wait for its own animation again.
    this.hasOpened = false
  }

  override cpnUpdate1000MS(): void {
    this.refresh()
  }

  select(armyId: Id): void {
    this.selected.take(armyId)
  }

  /** Lists the units anew. If the default unit has left, the selection keeps its place in the list. */
  private makeList() {
    // The place is read before the list is replaced. If the unit at index 2 has left, the one now
    // at index 2 is selected; if that index no longer exists, the first unit is.
    const place = this.listed.indexOf(this.selected.value!)
    // Entries whose unit isn't found are dropped before the sort, because the order reads both
    // levels without a check.
    this.listed = trainees()
      .filter(unitOf)
      .sort(listOrder)
      .map(({ armyId }) => armyId)
    if (this.listed.length === 0) return this.leave()
    const isDefault = (id: Id) => String(id) === String(this.defaultId)
    this.showContent(true)
    this.selected.begin(this.listed.find(isDefault) ?? this.listed[place] ?? this.listed[0])
  }

  private showContent(isShown: boolean) {
    // At most one way to pay is visible: items if the player owns any for speeding up, otherwise
    // gold.
    const hasItems = DATA.UserData.getItemAmountByType(ItemType.Speed) > 0
    this.curCD.node.active = isShown
    this.speedUseProp.active = isShown && hasItems
    this.speedUseGold.active = isShown && !hasItems
  }

  private leave() {
    EVENT.emit(EventId.HideSpeedBtn)
    this.close()
  }

  private refresh() {
    if (!this.hasOpened) return
    // Units no longer in training drop out here, so a shorter result means that one has left: 3
    // listed and 2 found makes the list anew.
    const entries = this.listed.flatMap(id => findTrainee(id) ?? [])
    const selected = entries.find(({ armyId }) => armyId === this.selected.value)
    if (!selected || entries.length < this.listed.length) return this.makeList()
    this.list.show(entries, TraineeCell, (cell, trainee) => cell.show(trainee, trainee === selected, this))
    this.curCD.progress = selected.progress
    this.leftTime.text = GameTools.getSimpleTimeShow(selected.secondsLeft)
    this.oneSpeedGold.text = String(selected.gold)
    this.allSpeedGold.text = String(goldFor(trainees()))
    // Items can be used only on a unit in production, not on a waiting one.
    this.speedUsePropBtn.interactable = selected.isFirst
  }

  // ── taps: each acts on the unit and the price shown at the press ──

  cancel({ building, armyId: armyid }: Trainee): void {
    // The unit is looked up again after the player confirms, since its training may have ended by
    // then; in that case no request is sent.
    this.select(armyid)
    confirmCancelTraining(this, () => {
      if (!findTrainee(armyid)) return
      this.asker
        .send(RequestId.ARMY_CANCEL_PRODUCE, { buildingid: building.Id, armyid })
        .always(({ ok }) => ok && tip('101091'))
        .draw(() => this.refresh())
    })
  }

  onSpeedOneBtnClick(): void {
    const { building, armyId } = findTrainee(this.selected.value) ?? {}
    if (!building) return
    const timer = new TrainingTimer(this.asker, building.Id, armyId)
    // The price is a function so that it can be asked again later; it gives 0 once the unit has
    // left training.
    const price = () => findTrainee(armyId)?.gold ?? 0
    this.finish(timer, this.oneSpeedGold, price, () => this.refresh())
  }

  onSpeedAllBtnClick(): void {
    const price = () => goldFor(trainees())
    this.finish(new TrainingTimer(this.asker), this.allSpeedGold, price, () => this.close())
  }

  onSpeedUsePropClick(): void {
    const { building, armyId = '' } = findTrainee(this.selected.value) ?? {}
    if (building) this.offerItems(building.Id, armyId)
  }

  onSpeedAllUsePropClick(): void {
    this.offerItems('', '')
  }

  /** The player is asked for the number on the button, although the price falls each second. It rises with new units. */
  private finish(timer: TrainingTimer, button: Label, current: () => number, done: () => void) {
    // The label is the source of the price, so it must hold a plain number. With 30 on the button,
    // a current price of 28 still asks for 30, and one of 45 asks for 45.
    const shown = Number(button.text)
    const price = () => Math.max(shown, current())
    if (hasGold(shown)) confirmGold(price, this, gold => timer.finish(gold, done))
    else service('exchange').tryShowByGiftShopTabType(GiftShopTabType.BASE_GIFT)
  }

  private offerItems(buildingId: Id, armyId: Id) {
    if (!DATA.UserData.FunctionOn(FunctionKey.Speed_army)) return
    SOUND.playClip(SoundPath.Button_CommonYes)
    UI.OpenUI('SpeedCDPanel', { speedUpType: 0, buildingId, armyId })
  }
}
