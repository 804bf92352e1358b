/*
 * Shows one title with its holder and buffs, and carries out the one action open to the viewer.
 * `action` asks `actionOn` anew on each read, so the button, its caption and the click follow the
 * same rule. After a confirmation the change goes to the server; if it succeeds, the official list
 * is requested again and the popup closes.
 */
import { ThroneTitle } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import { instantiate, Label, type Node, type Prefab } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { THRONE } from '../ThroneController'
import { actionOn, type Candidate } from './appointing'
import type { OfficialFace } from './OfficialFace'

/** The caption of each action, and the question before it. */
const WORDS = { appoint: ['kingdom_021', 'kingdom_023'], dismiss: ['kingdom_022', 'kingdom_027'] } as const

/** One title with its holder and its buffs. Here rulers give it and take it back. */
export class ThroneOfficialInfoPopup extends BaseUI {
  /** The player may lose the title that lets him act here. */
  static override readonly hears = hearing<ThroneOfficialInfoPopup>({ ThroneDataUpdate: 'refresh' })

  face!: OfficialFace
  buffs!: Node
  /** With the labels "buffName" and "buffValue". */
  linePrefab!: Prefab
  /** Tells of the chancellor's rights. */
  rightsNode!: Node
  BtnAppoint!: Node
  LabOfficialFunction!: Label
  BtnInfo!: Node

  private readonly asker = new Asker(this)
  private titleId = 0
  private candidate: Candidate = []

  override onShow(para: [titleId: number, ...Candidate]): void {
    super.onShow(para)
    ;[this.titleId, ...this.candidate] = para
    this.refresh()
  }

  onFMessage_MVC_THRONE_VIEW_REFRESH(): boolean {
    this.refresh()
    return true
  }

  onAppointBtnClick(): void {
    const { action, face } = this
    // Worked out again at the click, because titles may have changed since the button was drawn.
    if (!action) return
    const [uid, profile] = this.candidate
    const [title, question] = WORDS[action]
    // The question names the candidate when appointing, and the present holder, as the face shows
    // him, when dismissing.
    const name = action === 'appoint' ? GameTools.getPlayerDisplayName(profile) : face.playerName.text
    // Runs only after the confirmation. It keeps the action and uid from the click, so a redraw in
    // the meantime can't turn an appointment into a dismissal.
    const change = () => this.change(action === 'appoint' ? String(uid) : '0')
    CONFIRM.ShowView(
      LOCAL.getText(question, name, face.officialName.text),
      LOCAL.getText(title),
      this,
      change,
    )
  }

  onPlayerInfoBtnClick(): void {
    UI.OpenUI('PlayerInfoPanel', String(this.holder))
  }

  onInfoClick(): void {
    CONFIRM.ShowView(LOCAL.getText('kingdom_title_017'), LOCAL.getText('kingdom_title_016'))
  }

  /** 0 for a vacant title. */
  private get holder(): number {
    return Number(THRONE.getOfficialInfoById(this.titleId)?.uid ?? 0)
  }

  private get action() {
    const { ThroneData, UID } = DATA.UserData
    // `actionOn` compares with `===`, where "12" and 12 would differ, so all ids become numbers. A
    // missing candidate becomes 0, which stands for nobody.
    const [own, king, candidate] = [Number(UID), Number(ThroneData.KingUid), Number(this.candidate[0] ?? 0)]
    return actionOn(this.titleId, ThroneData.Title, { own, king, candidate, holder: this.holder })
  }

  refresh(): void {
    const row = TABLE.getTableDataById('throne_title', this.titleId)
    if (!row) return
    const { action, holder } = this
    this.face.show(row.id)
    this.showBuffs(row)
    this.rightsNode.active = row.id === ThroneTitle.Chancellor
    this.BtnAppoint.active = action !== undefined
    if (action) this.LabOfficialFunction.text = LOCAL.getText(WORDS[action][0])
    // The player card is offered only for a holder other than the viewer himself.
    this.BtnInfo.active = holder > 0 && holder !== Number(DATA.UserData.UID)
  }

  private showBuffs({ buff, buff_value }: RowOf<'throne_title'>) {
    // `buff` and `buff_value` are parallel lists: "3,5" with "10,-20" gives effect 3 the value 10
    // and effect 5 the value -20.
    const values = buff_value.split(',').map(value => Number.parseInt(value, 10))
    // `refresh` can run many times while the popup is open; without this the lines would pile up.
    this.buffs.destroyChildren()
    // Effects beyond the last value are cut off, so `values[i]` exists for every line. The index
    // comes from the full list, so skipping an unknown effect doesn't shift the values of those
    // after it.
    for (const [i, id] of buff.split(',').slice(0, values.length).entries()) {
      const effect = TABLE.getTableDataById('effect_buff', id)
      if (!effect) continue
      const line = instantiate(this.linePrefab)
      // The prefab must hold both named nodes with a `Label`, or this throws.
      line.find('buffName')!.getComponent(Label)!.text = LOCAL.getText(effect.string)
      line
        .find('buffValue')!
        .getComponent(Label)!.text = `${values[i]! > 0 ? '+' : ''}${bonusText(SHARE, values[i]!)}`
      this.buffs.addChild(line)
    }
  }

  /** The uid "0" leaves the title vacant. */
  private change(uid: string) {
    // A `ret` of 0 means success. With any other result, or without data, the popup stays open and
    // the list isn't requested.
    this.asker
      .send(RequestId.THRONE_CHANGE_PLAYER_OFFICIAL, { id: this.titleId, uid })
      .always(({ data }) => data?.ret === 0 && THRONE.requestOfficialInfo())
      .draw(({ data }) => data?.ret === 0 && this.close())
  }
}
