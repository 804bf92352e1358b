import { EventId, GameDefine } from '@/core/const'

import { SOUND, SoundPath } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Id } from '@/data/store'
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

  private readonly selected = new Choice<Trainee>(this, () => this.refresh())
  private readonly asker = new Asker(this)

  override onShow(para: [unitId: Id]): void {
    super.onShow(para)
    // A panel can't close while it is being opened.
    if (trainees().length > 0) this.selected.begin(findTrainee(para[0]))
    else this.scheduleOnce(() => this.refresh())
  }

  override cpnUpdate1000MS(): void {
    this.refresh()
  }

  select(armyId: Id): void {
    this.selected.take(findTrainee(armyId))
  }

  private refresh() {
    const entries = trainees().filter(unitOf).sort(listOrder)
    const selected = entries.find(({ armyId }) => armyId === this.selected.value?.armyId) ?? entries[0]
    this.selected.value = selected
    if (!selected) {
      EVENT.emit(EventId.HideSpeedBtn)
      return this.close()
    }
    this.list.show(entries, TraineeCell, (cell, trainee) => cell.show(trainee, trainee === selected, this))
    this.curCD.progress = selected.progress
    this.leftTime.text = GameTools.getSimpleTimeShow(selected.secondsLeft)
    this.oneSpeedGold.text = String(selected.gold)
    this.allSpeedGold.text = String(goldFor(trainees()))
    this.speedUsePropBtn.interactable = selected.isFirst
    this.speedUseProp.active = DATA.UserData.getItemAmountByType(ItemType.Speed) > 0
    this.speedUseGold.active = !this.speedUseProp.active
  }

  // ── taps: each acts on the unit and the price shown at the press ──

  cancel({ building, armyId: armyid }: Trainee): void {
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
    const { building, armyId } = this.selected.value ?? {}
    if (building) this.finish(new TrainingTimer(this.asker, building.Id, armyId), this.oneSpeedGold)
  }

  onSpeedAllBtnClick(): void {
    this.finish(new TrainingTimer(this.asker), this.allSpeedGold)
  }

  onSpeedUsePropClick(): void {
    const { building, armyId = '' } = this.selected.value ?? {}
    if (building) this.offerItems(building.Id, armyId)
  }

  onSpeedAllUsePropClick(): void {
    this.offerItems('', '')
  }

  private finish(timer: TrainingTimer, price: Label) {
    const gold = Number(price.text)
    if (hasGold(gold)) confirmGold(gold, this, () => timer.finish(gold, () => this.refresh()))
    else service('exchange').tryShowByGiftShopTabType(GiftShopTabType.BASE_GIFT)
  }

  private offerItems(buildingId: Id, armyId: Id) {
    if (!DATA.UserData.FunctionOn(FunctionKey.Speed_army)) return
    SOUND.playClip(SoundPath.Button_CommonYes)
    UI.OpenUI('SpeedCDPanel', { speedUpType: 0, buildingId, armyId })
  }
}
