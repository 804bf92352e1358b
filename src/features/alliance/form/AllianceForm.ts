import type { AllianceBasic } from '#/protocol/alliance'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { AllianceJoinType, badgePath } from '@/data/alliance'
import { FWSComponent } from '@/display/component'
import type { Label, Sprite, Toggle } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { levelLimitText, provinceLimitText } from '../words'
import type { CheckedBox } from './CheckedBox'

const USUAL_PRICE = 100
/** The province chooser's mode whose first choice is "no limit". */
const WITH_NO_LIMIT = 1

/** What the form asks for. The colour can only be chosen after the founding. */
export type FormValues = Omit<AllianceBasic, 'symbolColor'>

/** The gold that founding an alliance, or changing its details, costs. */
export const formPrice = (): number => setting(SETTING.allianceFormPrice, USUAL_PRICE)

/** The controls that founding an alliance and changing its details share. */
export class AllianceForm extends FWSComponent {
  nameBox!: CheckedBox
  tagBox!: CheckedBox
  icon!: Sprite
  countryLabel!: Label
  levelLimitLabel!: Label
  /** On: players join at once. */
  joinTypeSwitch!: Toggle
  joinTypeText!: Label
  goldLabel!: Label
  /** Text ids: what stands for no limit, and the title of the province chooser. */
  noLimitText = ''
  chooserTitle = ''

  private _selectIconIdx = 1
  private _level = 0
  private _areaId = -1

  get values(): FormValues {
    return {
      name: this.nameBox.box.text,
      tag: this.tagBox.box.text,
      symbolTotem: this._selectIconIdx,
      joinType: this.joinTypeSwitch.isChecked ? AllianceJoinType.AtOnce : AllianceJoinType.ByApplication,
      levelLimit: this._level,
      provinceLimit: this._areaId,
    }
  }

  fill({ name, tag, symbolTotem, joinType, levelLimit, provinceLimit }: FormValues): void {
    this.nameBox.fill(name)
    this.tagBox.fill(tag)
    this._selectIconIdx = symbolTotem
    this._level = levelLimit
    this._areaId = provinceLimit
    this.joinTypeSwitch.isChecked = joinType === AllianceJoinType.AtOnce
    this.goldLabel.text = String(formPrice())
    this.draw()
  }

  onSelectIconBtnClick(): void {
    UI.OpenUI('AllianceSelectIconPopup', this._selectIconIdx)
  }

  onFMessage_AllianceMsgSelectIcon({ data }: FMessage<'AllianceMsgSelectIcon'>): boolean {
    this._selectIconIdx = data.idx
    this.draw()
    return true
  }

  onJoinTypeBtnClick(): void {
    this.draw()
  }

  onLevelLeftBtnClick(): void {
    this._level = Math.max(0, this._level - 1)
    this.draw()
  }

  onLevelRightBtnClick(): void {
    if (this._level < setting(SETTING.topLevel)) this._level++
    this.draw()
  }

  onSelectAreaBtnClick(): void {
    const title = LOCAL.getText(this.chooserTitle)
    service('worldAreas').ShowChangeAreaView(this, id => this.onChangeArea(id), WITH_NO_LIMIT, title)
  }

  private onChangeArea(id: number) {
    this._areaId = id
    if (this.isLive()) this.draw()
  }

  private draw() {
    GameTools.setSpriteFrame(badgePath(this._selectIconIdx), this.icon)
    this.joinTypeText.text = LOCAL.getText(this.joinTypeSwitch.isChecked ? '100328' : '100312')
    this.levelLimitLabel.text = levelLimitText(this._level, this.noLimitText)
    this.countryLabel.text = provinceLimitText(this._areaId, this.noLimitText)
  }
}
