import type { ActivityPlace } from '#/protocol/activities'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label } from '@/engine'
import { BaseUI, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { playerEntry, RankRow } from '@/ui/ranking'

/** The best hundred of a ranked activity. A tap on a row tells its exact score. */
export class ActivityRankListCompent extends BaseUI {
  tittleLabel!: Label
  typeLabel!: Label
  list!: EntryList

  override onShow(para: [places: ActivityPlace[], title: string, counted: string]): void {
    super.onShow(para)
    const [places = [], title = '', counted = ''] = para
    this.tittleLabel.text = title
    this.typeLabel.text = counted
    this.list.show(places, RankRow, (row, { uid, playerInfo, score = 0 }, index) => {
      const entry = playerEntry(index + 1, { uid, playerInfo, power: Number(score) })
      const name = GameTools.JSON_PARSE(playerInfo) ? entry.name : LOCAL.getText('110129') + uid
      // The tooltip looks its title up as a text id; the space keeps a player's name from being one.
      const onTap = () => UI.OpenUI('DetailDesPanel', row.node, `${name} `, `${counted}:${score}`)
      row.show({ ...entry, name, note: undefined, onTap })
    })
  }
}
