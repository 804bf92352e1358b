// Uses of items that depend on the player's state: each checks first, then asks, refuses or goes ahead.

import { GameDefine } from '@/core/const'
import { BuildingGroup } from '@/core/const/buildings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ItemData } from '@/data/bag'
import { nextHospitalQueuePrice } from '@/features/hospital'
import { findService, service } from '@/framework/service'
import { RequestId } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { type Order, SureUseItem } from './Order'

/** Building groups. */
const { HOSPITAL, SCIENCE: LABORATORY } = BuildingGroup

/**
 * One building that is not broken is enough. A group without buildings gives false, so a player
 * who has none is refused just like one whose building is broken.
 */
const hasIntact = (group: number) =>
  DATA.UserData.getBuildingArrayByBuildingGroup(group).some(({ Broken }) => Broken === 0)

/** A running buff is replaced only by one that is at least as strong, and only after a question. */
export function useBuff({ ItemId, Data }: ItemData, order: Order): void {
  // `para1` holds the state's id and its strength with a bar between them: "12|30" gives state 12
  // and value 30. A part that is absent counts as 0.
  const [stateId = 0, value = 0] = Data!.para1.split('|').map(Number)
  const state = DATA.UserData.Buff.getStateDataById(stateId)
  const use = () => SureUseItem(ItemId, order)
  // With no such state, or one that has run out, nothing would be replaced, so the item is used
  // without a question.
  if (!state || state.EndTime < DATA.ServerTime) return use()
  const itemName = LOCAL.getText(Data!.name)
  // With a running value of 30, an item of 20 is refused here, one of 30 asks with 'public219' and
  // one of 40 with 'public218'.
  if (state.Value > value) return tip('public220', itemName)
  const buffName = state.Data ? LOCAL.getText(state.Data.string) : ''
  CONFIRM.ShowView(
    LOCAL.getText(state.Value < value ? 'public218' : 'public219', itemName, buffName),
    '',
    order,
    use,
  )
}

export function useShield({ ItemId }: ItemData, order: Order): void {
  // If the march service is not found, the number of marches counts as 0 and the check passes.
  if ((findService('worldMarches')?.myMarchNum ?? 0) > 0) return tip('101071')
  order.asker.send(RequestId.GET_MYWORLDCITY_SHIELD, {}).draw(({ data }) => {
    // Without a shield time in the reply the use ends here, with no question and no tip.
    if (data?.shieldTime === undefined) return
    const left = data.shieldTime - DATA.ServerTime
    const use = () => SureUseItem(ItemId, order)
    if (left <= 0) return use()
    CONFIRM.ShowView(
      LOCAL.getText('101082', GameTools.getShortTimeShow(left)),
      LOCAL.getText('101073'),
      order,
      use,
    )
  })
}

/**
 * While the function is off a press has no effect; the tip is for a player who has the function
 * but no intact hospital.
 */
export function openHospital(): void {
  if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Hospital)) return
  if (hasIntact(HOSPITAL)) UI.OpenUI('HospitalPanel')
  else tip('110056')
}

export function buyHospitalQueue(): void {
  if (!hasIntact(HOSPITAL)) return tip('101081')
  if (nextHospitalQueuePrice()) UI.OpenUI('HostipalLearnPanel')
  else tip('101080')
}

/** Opens the next research that takes this item, also when the player still lacks its price. */
export function openResearch({ ItemId }: ItemData): void {
  if (!hasIntact(LABORATORY)) return tip('101085')
  const first = Object.values(TABLE.getTableGroup('science') ?? {}).find(row => row.item_id === ItemId)
  if (!first) return
  const science = service('science')
  const { result, errStr } = science.GetScienceCanLearnByGroupId(first.group_id)
  // Lacking the price is the one refusal that still opens the panel. It is recognised by its
  // translated text, so this comparison holds only while the science service builds that message
  // from the same text id.
  if (!result && errStr !== LOCAL.getText('101064')) return UI.ShowTips(errStr)
  const next = science.GetNextScienceDataByGroupId(first.group_id)
  if (next) UI.OpenUI('ScienceLearnPanel', next.id)
}
