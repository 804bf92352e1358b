import { GameDefine } from '@/core/const'
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { RewardCell } from '@/core/tools/nodes/rewardCells'
import { service } from '@/framework/service'
import { CellParts } from './CellParts'

const { ItemType, ResourceType } = GameDefine
const { GetLargeNumberShow } = GameTools

/** Keyed by the quality of a skill: its picture, and the text id of what it is for. */
const SKILLS: Record<number, readonly [picture: string, text: string] | undefined> = {
  2: ['image/mainui_bg/label2_skillitem.png', 'skill_lable_001'],
  3: ['image/mainui_bg/label1_skillitem.png', 'skill_lable_002'],
}

/**
 * The cell that shows one thing that a player owns, needs or receives. Each method updates only its own parts, so a
 * cell reused for another kind of thing keeps the other parts until `clear` is called.
 */
export class PropItem extends CellParts implements RewardCell {
  /** The shown row's id or resource kind; 0 when there are no details to show. */
  private shownId = 0
  private _ItemType: number = 0
  private _itemCount = -1
  private _detailOffY = 0
  private _canClick = true
  private clickDel: ((itemId: number) => void) | null = null
  private clickObj: unknown = null

  get ItemID(): number {
    return this._ItemId
  }

  private get _ItemId() {
    return this.shownId
  }

  private set _ItemId(id: number) {
    this.shownId = id
    this.listen()
  }

  get ItemCount(): number {
    return this._itemCount
  }

  set ItemCount(count: number) {
    this._itemCount = count
  }

  // ── items ──

  /** With `needNum`, the cell shows the required amount instead of the count, in red while the count is lower. */
  UpdateItem(itemId: number, itemCount = -1, needNum = 0, detailOffY = 0, labNumberStr = ''): void {
    const row = this.setItem(itemId)
    this._detailOffY = detailOffY
    if (!row) return
    this._itemCount = itemCount
    this.show(this.NumberNode, itemCount > 0)
    if (itemCount >= 0) this.countOrNeed(itemCount, needNum)
    if (labNumberStr) this.number(labNumberStr)
    this.show(this.HeroIcon, false)
    this.drawItem(row)
  }

  /** A place for something to be exchanged: empty, with its child "addicon", for an id that is no item. */
  UpdateItem_exchange(itemId: number, itemCount = -1, needNum = -1): void {
    const row = this.setItem(itemId)
    this.show(this.node.find('addicon'), !row)
    if (!row) {
      this.UpdateQuality(1)
      this.caption('')
      if (this.PropIcon) this.PropIcon.spriteFrame = null
      return
    }
    this._itemCount = itemCount
    this.show(this.NumberNode, needNum >= 0)
    if (itemCount >= 0) {
      this.number(GetLargeNumberShow(itemCount))
      if (needNum > 0) this.warn(needNum > itemCount)
    }
    this.drawItem(row)
  }

  /** Shows the owned and required amounts, as in "3/10". */
  UpdateItem_new(itemId: number, itemCount: number, needNum: number): void {
    const row = this.setItem(itemId)
    if (!row) return
    this._itemCount = itemCount
    this.show(this.NumberNode, true)
    if (itemCount >= 0 && needNum >= 0) {
      this.number(`${itemCount}/${GetLargeNumberShow(needNum)}`)
      this.warn(needNum > itemCount)
    }
    this.drawItem(row)
  }

  /** A hero's skill or a fragment of one. With `showGray`, fragments that the player lacks are grey. */
  updateHeroSkillFragmentItem(
    itemId: number,
    itemCount = -1,
    needNum = 0,
    name = '',
    showGray = false,
  ): void {
    const row = this.setItem(itemId)
    if (!row) return
    this._itemCount = itemCount
    this.show(this.NumberNode, needNum > 0 || itemCount >= 0)
    const count = GetLargeNumberShow(itemCount)
    if (needNum > 0) this.number(`${count}/${GetLargeNumberShow(needNum)}`)
    else if (itemCount >= 0) this.number(count)
    this.caption(row.icon_text)
    if (row.quality) this.tagSkill(row.quality)
    const isFragment = row.type === ItemType.HERO_SKILL_FRAGMENT
    this.itemPicture(row.icon, isFragment ? row.quality : null)
    if (!isFragment) this.gray(this.skillQualityBg, false)
    else if (showGray)
      for (const part of [this.HeroPatchIcon, this.skillQualityBg]) this.gray(part, itemCount === 0)
    if (!name) return
    this.show(this.nameOrDesLayout, true)
    this.write(this.nameOrDesLabel, LOCAL.getText(name))
  }

  private setItem(itemId: number) {
    this._ItemId = itemId
    this._ItemType = ResourceType.Item
    return TABLE.getTableDataById('item', itemId)
  }

  private drawItem({ icon, icon_text, quality, type }: RowOf<'item'>) {
    this.caption(icon_text)
    this.UpdateQuality(quality)
    this.itemPicture(icon, type === ItemType.HeroPatch ? quality : null)
  }

  private tagSkill(quality: number) {
    const [picture, text] = SKILLS[quality] ?? []
    this.show(this.skillQualityBg, !!picture)
    if (picture) this.picture(this.skillQualityBg, picture)
    this.write(this.skillQualityDes, text ? LOCAL.getText(text) : '')
  }

  private countOrNeed(count: number, need: number) {
    this.number(GetLargeNumberShow(need > 0 ? need : count))
    if (need > 0) this.warn(need > count)
  }

  // ── other things ──

  UpdateRes(resID: number, itemCount = 0, needNum = 0, detailOffY = 0): void {
    this._ItemId = this._ItemType = resID
    this._detailOffY = detailOffY
    this.show(this.ResIcon, true)
    this.picture(this.ResIcon, GameTools.getResourceIcon(resID))
    const isCounted = itemCount + needNum > 0
    this.show(this.NumberNode, isCounted)
    if (isCounted) this.countOrNeed(itemCount, needNum)
    this.caption('')
  }

  UpdateArmyItem(armyId: number, itemCount = 0, detailOffY = 0, isShowIconBg = false): void {
    this.setFigure(armyId, ResourceType.Army, itemCount, detailOffY)
    this.show(this.icon_bg_180, isShowIconBg)
    const row = TABLE.getTableDataById('army', armyId)
    if (!row) return
    GameTools.UpdateArmyIcon(row, this.ArmyIcon)
    this.write(this.LabEffect, levelText(row.level || ''))
  }

  UpdateBuildingItem(buildId: number, itemCount = 0, detailOffY = 0): void {
    this.setFigure(buildId, ResourceType.Building, itemCount, detailOffY)
    const row = TABLE.getTableDataById('building', buildId)
    if (!row) return
    GameTools.UpdateBuildingIcon(row, this.ArmyIcon)
    this.write(this.LabEffect, levelText(row.level || ''))
    this.UpdateQuality(row.quality)
  }

  /** Shows a hero; a tap opens no details. */
  UpdateHeroItem(heroId: number): void {
    this._ItemId = 0
    for (const part of [this.NumberNode, this.PropIcon, this.HeroPatchNode]) this.show(part, false)
    const row = TABLE.getTableDataById('hero', heroId)
    if (!row) return
    this.show(this.HeroIcon, true)
    this.picture(this.HeroIcon, row.hero_icon)
    this.UpdateQuality(row.quality)
    this.caption('')
  }

  private setFigure(id: number, type: number, count: number, detailOffY: number) {
    this._ItemId = id
    this._ItemType = type
    this._detailOffY = detailOffY
    this.show(this.ArmyIcon, true)
    this.show(this.LabEffectBg, true)
    this.show(this.NumberNode, count > 0)
    if (count > 0) this.number(String(count))
  }

  // ── taps ──

  SetClick(canClick: boolean): void {
    this._canClick = canClick
    this.listen()
  }

  /** Sets a tap handler that replaces the details popup, regardless of `SetClick`. */
  SetClickDel(func: ((itemId: number) => void) | null, obj: unknown = null): void {
    this.clickDel = func
    this.clickObj = obj
    this.listen()
  }

  /** Without an action the button is off, so that a tap reaches the node below the cell. */
  private listen() {
    if (this.propItemButton)
      this.propItemButton.enabled = !!this.clickDel || (this.shownId !== 0 && this._canClick)
  }

  setButtonInteractable(isInteractable: boolean): void {
    if (this.propItemButton) this.propItemButton.interactable = isInteractable
  }

  Click_ShowDeatil(): void {
    const { node, _ItemId, _ItemType, _detailOffY } = this
    if (this.clickDel) this.clickDel.call(this.clickObj, _ItemId)
    else if (_ItemId !== 0 && this._canClick)
      service('ui').OpenUI('PropDetailPanel', node, _ItemId, _ItemType, _detailOffY)
  }
}
