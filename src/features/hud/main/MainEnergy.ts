import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  delay,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  type Node,
  type ProgressBar,
  parallel,
  repeatForever,
  runAction,
  scaleTo,
  screen,
  sequence,
  sineIn,
  stopAllActions,
} from '@/engine'
import { tip, UI } from '@/ui'
import type { MainUI } from './MainUI'

const { EnergyType, FunctionKey } = GameDefine
/** Seconds in which an empty bar fills. */
const FILLING = 0.8

const energyNow = () => DATA.UserData.getEnergy(EnergyType.Action)

/** The energy bar: the amount, the time to the next point, and the refill on level-up. */
export class MainEnergy {
  /** With the children "IconEnergy", "EnergyAnime" and "Effect". */
  ProgressEnergy!: ProgressBar
  /** Its node's name is the number that it shows. */
  LabEnergy!: Label
  /** Tells when the next point comes. */
  EnergyTips!: Node
  EnergyTipsLab!: Label
  /** A level-up refilled the energy, and the animation has not played yet. */
  LevelUpEnergy = false
  private timeCount = 0

  UpdateEnergy(this: MainUI, data?: { reason?: string }): void {
    if (data?.reason !== 'upgrade_level') return this.SetEnergy()
    this.LevelUpEnergy = true
    if (!this.hasLevelUpPanel()) this.LevelUpUpdateEnergy()
  }

  SetEnergy(value = -1): void {
    const energy = energyNow()
    if (!energy) return
    const count = value === -1 ? energy.Point : value
    const { LabEnergy, ProgressEnergy } = this
    ProgressEnergy.progress = GameTools.getFloatPercent(count, energy.PointMax)
    LabEnergy.text = LabEnergy.node.name = String(count)
  }

  // ── filled up by a new level ──

  /** A bolt comes up from below, flies into the bar, and the bar fills. */
  LevelUpUpdateEnergy(this: MainUI): void {
    if (!this.LevelUpEnergy) return
    this.LevelUpEnergy = false
    const bar = this.ProgressEnergy.node
    const [bolt, icon] = [bar.find('EnergyAnime'), bar.find('IconEnergy')]
    if (!bolt || !icon) return this.SetEnergy()
    stopAllActions(bolt)
    bolt.active = true
    bolt.scale = 1
    bolt.setPosition(0, -screen.visible.height / 2)
    const fly = sequence(delay(0.2), moveTo(0.6, icon.position).easing(sineIn))
    const arrive = this.cpnCallFunc(() => {
      bolt.active = false
      this.EnergyProgressAnime()
    })
    runAction(bolt, parallel(fly, sequence(delay(0.5), scaleTo(0.4, 1.2), scaleTo(0.1, 1), arrive)))
  }

  EnergyProgressAnime(this: MainUI): void {
    const { node } = this.LabEnergy
    const flash = this.ProgressEnergy.node.find('Effect')
    if (flash) {
      flash.active = true
      flash.opacity = 0
      const end = this.cpnCallFunc(() => (flash.active = false))
      runAction(flash, sequence(fadeIn(0.2), fadeOut(0.2), end))
    }
    const step = FILLING / Math.max(1, energyNow()?.PointMax ?? 1)
    stopAllActions(node)
    runAction(node, repeatForever(sequence(delay(step), this.cpnCallFunc(this.EnergyProgressCall, this))))
  }

  /** Raises the displayed energy by one point, up to the maximum. */
  EnergyProgressCall(node: Node): void {
    const most = energyNow()?.PointMax ?? 0
    const count = Number(node.name) + 1
    if (count >= most) stopAllActions(node)
    if (count <= most) this.SetEnergy(count)
  }

  // ── countdown to the next point ──

  ShowEnergyTips(): void {
    this.EnergyTips.active = true
    this.RefreshEnergyTips()
    this.timeCount = 0
  }

  CloseEnergyTips(): void {
    this.EnergyTips.active = false
  }

  RefreshEnergyTips(): void {
    const energy = energyNow()
    if (!energy) return
    const wait = energy.NextPointRecoverTime
    if (energy.Point >= energy.PointMax) this.EnergyTipsLab.text = LOCAL.getText('100253')
    else this.EnergyTipsLab.text = wait > 0 ? GameTools.getShortTimeShow(wait) + LOCAL.getText('100175') : ''
  }

  /** Refreshes the tooltip's countdown about once a second while it is open. */
  countEnergyTips(dt: number): void {
    this.timeCount += dt
    if (this.timeCount <= 1) return
    this.timeCount -= 1
    if (this.EnergyTips.activeInHierarchy) this.RefreshEnergyTips()
  }

  onBuyEnergyShow(): void {
    if (DATA.UserData.FunctionOn(FunctionKey.Buy_Energy)) UI.OpenUI('BuyEnergyPanel')
    else tip('100254')
  }
}
