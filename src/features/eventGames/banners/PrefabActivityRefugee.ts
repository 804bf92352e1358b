/*
 * Fetches the camp positions when the page opens and leads the player to the quests, the bag or
 * the camps. The camps button depends on that reply: while the list is empty it gives a tip
 * instead of opening the popup.
 */
import type { Position } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ActivityView } from '@/features/activities'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'

const { refugeeLetter } = GameDefine.ActivityItem

/** The refugee rescue's page. Its three steps lead to the daily quests, the help letters and the camps. */
export class PrefabActivityRefugee extends ActivityView {
  private camps: Position[] = []
  private readonly asker = new Asker(this)

  protected override open(): void {
    this.getData()
  }

  protected override periodOf(): string {
    return ''
  }

  private getData() {
    // A reply without points keeps the camps that are already known.
    this.asker.fetch(RequestId.GetRefugee, {}).draw(({ data }) => (this.camps = data?.points ?? this.camps))
  }

  onGoDailyClick(): void {
    UI.OpenUI('QuestComponent', { showTab: 1 })
  }

  onGobagClick(): void {
    // The bag is opened with the letter's own row, and only if the player holds at least one.
    if (DATA.UserData.getItemAmount(refugeeLetter) < 1) tip('Refugee_011')
    else UI.OpenUI('BagPanel', 0, TABLE.getTableDataById('item', refugeeLetter))
  }

  onGoShowPosClick(): void {
    if (this.camps.length === 0) tip('Refugee_012')
    else UI.OpenUI('RefugeePosPopup', this.camps)
  }

  onDetailClick(): void {
    const { activity } = this
    // Without a loaded activity there is no name or text to show, so the press does nothing.
    if (activity) UI.OpenUI('DetailPanel', LOCAL.getText(activity.name), LOCAL.getText(activity.desc), 750)
  }
}
