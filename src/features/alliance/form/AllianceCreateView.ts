/*
 * Founds an alliance from the shared form. Loading fills the form with defaults, and the create
 * button checks the values, sends them and hands the new alliance to the alliance service.
 */
import { AllianceJoinType, ICON_NUM } from '@/data/alliance'
import { SHORTEST } from '@/data/alliance/nameRules'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { Random } from '@/framework/tool'
import { RequestId } from '@/net'
import { hasGold, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { type AllianceForm, formPrice } from './AllianceForm'

/** The join popup's tab for founding an alliance. */
export class AllianceCreateView extends ComponentBase {
  form!: AllianceForm

  private readonly asker = new Asker(this)

  override cpnLoad(): void {
    // Starts with a random badge, open joining and no limits: level 0 and province -1 both stand
    // for "none".
    this.form.fill({
      name: '',
      tag: '',
      symbolTotem: Random.getInt(1, ICON_NUM),
      joinType: AllianceJoinType.AtOnce,
      levelLimit: 0,
      provinceLimit: -1,
    })
  }

  onCreateBtnClick(): void {
    const { values } = this.form
    if (this.asker.holdsBackAll() || !hasGold(formPrice())) return
    // Only the lengths are checked here. Whether a name or tag is taken is left to the server's
    // answer.
    if (values.name.length < SHORTEST) return tip('100330')
    if (values.tag.length < SHORTEST) return tip('100331')
    this.asker.send(RequestId.ALLIANCE_CREATE, values).always(reply => {
      service('alliance').showErrorMsgById(reply)
      const { data } = reply
      // Both are needed: a zero status without an alliance leaves nothing to enter.
      if (data?.statusCode === 0 && data.allianceInfo)
        service('alliance').enterAlliance(data.allianceInfo, '100332')
    })
  }
}
