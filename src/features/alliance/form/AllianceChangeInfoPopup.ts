/*
 * Lets the alliance's details be edited in a shared form, to which this popup adds a colour and a
 * switch for the province limit. Opening it copies the current details into the controls and keeps
 * a snapshot of them, by which later renewals tell whether anything was edited. Confirming
 * compares the wanted details with the stored ones, sends them, and on success updates the local
 * data before telling the main view to refresh.
 */
import type { AllianceBasic } from '#/protocol/alliance'
import { AllianceMsgs } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node, Toggle } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, hasGold, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { type AllianceForm, formPrice } from './AllianceForm'

const PALE = 120

/** An officer changes the alliance's name, badge, colour and conditions, for gold. */
export class AllianceChangeInfoPopup extends BaseUI {
  form!: AllianceForm
  /** The chosen province applies only while this is checked. */
  provinceToggle!: Toggle
  allianceColor!: Node

  private _colorIndex = 1
  /** What the form has begun with. */
  private before = ''
  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    const { basic } = DATA.UserData.Alliance
    this.form.fill(basic)
    this.provinceToggle.isChecked = TABLE.getTableDataById('province', basic.provinceLimit) !== undefined
    this.onProvinceToggle()
    this.changeColorCallBack(basic.symbolColor)
    // Must come last: the snapshot covers the form, the colour and the switch, so taking it before
    // all three are set would make an untouched form look edited.
    this.before = this.formNow
  }

  /** What an officer has changed in the form stays. */
  override renew(): void {
    if (this.formNow === this.before) this.onShow([])
  }

  private get formNow(): string {
    return JSON.stringify([this.form.values, this._colorIndex, this.provinceToggle.isChecked])
  }

  /**
   * An unchecked switch sends -1, no limit, but the form keeps its province, so checking the
   * switch again brings it back.
   */
  private get wanted(): AllianceBasic {
    const provinceLimit = this.provinceToggle.isChecked ? this.form.values.provinceLimit : -1
    return { ...this.form.values, provinceLimit, symbolColor: this._colorIndex }
  }

  /** A province that doesn't apply is pale. */
  onProvinceToggle(): void {
    this.form.countryLabel.node.opacity = this.provinceToggle.isChecked ? 255 : PALE
  }

  onChangeAllianceColorClick(): void {
    UI.OpenUI(
      'AllianceColorPanel',
      this._colorIndex,
      color => this.isLive() && this.changeColorCallBack(color),
    )
  }

  private changeColorCallBack(color: number) {
    this._colorIndex = color
    this.allianceColor.color = GameTools.getAllianceColorByColorId(color)
  }

  onChangeBtnClick(): void {
    if (this.asker.holdsBackAll()) return
    if (!hasGold(formPrice())) return tip('100130')
    const { Alliance } = DATA.UserData
    const { wanted } = this
    const keys = Object.keys(wanted) as (keyof AllianceBasic)[]
    // Compares every field that would be sent, so an unchanged form costs no gold. The gold check
    // comes first: a player who can't pay gets that tip even when nothing was changed.
    if (keys.every(key => wanted[key] === Alliance.basic[key])) return tip('100320')
    this.asker
      .send(RequestId.ALLIANCE_CHANGE_INFO, wanted)
      .always(reply => {
        service('alliance').showErrorMsgById(reply, '110082')
        // An answer that is ok but has no data doesn't count as a success either.
        if (reply.ok && !reply.data) tip('110082')
        if (!reply.data) return
        // The local data must be updated before the message goes out, or the main view would
        // redraw the old details.
        Alliance.updateBasic(wanted)
        AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgRefreshMainView)
        tip('100321')
      })
      .draw(({ data }) => data && this.close())
  }
}
