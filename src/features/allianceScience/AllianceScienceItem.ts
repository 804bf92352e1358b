/*
 * Draws one science into a cell, with its marks, its level or lock, and the bar of a running
 * level-up. refreshView keeps the science it is given, which drawLevelUp reads again each second
 * and onClickItem hands to the popup. Until the first refreshView there is no science, so the
 * ticks hide the bar and a tap does nothing.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { AllianceScienceItemData } from '@/data/alliance'
import { Color, type Label, type Node, type ProgressBar, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'

const [BELOW_TOP, AT_TOP] = [Color.BLACK, Color.fromHex('d92f2f')]

/** The cell of one science, in the tree and in its popup. */
export class AllianceScienceItem extends ComponentBase {
  icon!: Sprite
  /** The name. */
  labtips!: Label
  labLevel!: Label
  lockNode!: Node
  /** Marks a science that is ready for a level-up. */
  imgUp!: Node
  /** Marks the recommended science. */
  imgTuijian!: Node
  /** The running level-up; its time is written on it. */
  proess!: ProgressBar
  labLastTime!: Label

  private scienceItemData: AllianceScienceItemData | null = null

  refreshView(science: AllianceScienceItemData): void {
    this.scienceItemData = science
    const isAtTop = science.isMaxLevel()
    this.imgUp.active = science.isUpLevel()
    this.imgTuijian.active = science.isRecommend()
    // isLock() is true for an open science: the lock shows when it is false, the level when it is
    // true.
    this.lockNode.active = !science.isLock()
    this.labLevel.node.active = science.isLock()
    this.labLevel.text = isAtTop ? LOCAL.getText('100342') : `${science.lv}/${science.getMaxLevel()}`
    this.labLevel.node.color = isAtTop ? AT_TOP : BELOW_TOP
    this.labtips.text = science.getName()
    GameTools.setSpriteFrame(science.getCfgIcon(), this.icon)
    this.drawLevelUp()
  }

  override cpnUpdate1000MS(): void {
    this.drawLevelUp()
  }

  onClickItem(): void {
    if (this.scienceItemData) UI.OpenUI('AllianceSciencePopup', this.scienceItemData)
  }

  private drawLevelUp() {
    const science = this.scienceItemData
    // isStatus() is false while a level-up runs. Without one, or without a time, 0 is left and the
    // bar is hidden.
    const left = science && !science.isStatus() ? (science.getUpLevelLastTime() ?? 0) : 0
    this.proess.node.active = left > 0
    if (!science || left <= 0) return
    // The bar takes the complement: a getPropressTime() of 0.25 fills it to 0.75.
    this.proess.progress = 1 - science.getPropressTime()
    this.labLastTime.text = GameTools.getSimpleTimeShow(left)
  }
}
