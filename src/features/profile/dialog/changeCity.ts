/*
 * Names the player's province and leads him through a change of it. The chosen id goes from the
 * area view to `changeCity`, which gives `agreeOnPrice` the price, the question and the paying
 * step. The store changes only when the server's answer names a province.
 */
import { changePrice } from '@/core/const/profile'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, hasGold, tip } from '@/ui'
import type { Asker } from '@/ui/controls'

/** The province of the player's city, or a text that says he has none. */
export const provinceName = (): string =>
  LOCAL.getText(TABLE.getTableDataById('province', DATA.UserData.WorldId)?.name ?? '110006')

/** Lets the player choose another province. A change also emits `WorldIdUpdate`. */
export function chooseCity(asker: Asker): void {
  service('worldAreas').ShowChangeAreaView(asker, cityId => changeCity(cityId, asker), 0)
}

function changeCity(cityId: number, asker: Asker) {
  const { UserData } = DATA
  // Choosing the present province asks and sends nothing. `Number` lets an id that comes as text,
  // such as '7', equal 7.
  if (Number(cityId) === UserData.WorldId) return
  const send = (settled: () => void) =>
    NET.send(RequestId.CHANGE_PROVINCE, { province: cityId }, ({ data }) => {
      // Called before the data is looked at, so an answer without a province settles the request
      // as well.
      settled()
      if (!data?.province) return
      tip('110014')
      UserData.UpdateProviceTimes(data.num)
      UserData.UpdateWorldId(data.province)
    })
  const ask = (cost: number, agree: () => void) => {
    const question = cost === 0 ? LOCAL.getText('100057') : LOCAL.getText('100058', cost)
    CONFIRM.ShowView(question, LOCAL.getText('110013'), asker, agree)
  }
  agreeOnPrice(
    () => changePrice(UserData.ProviceTimes),
    ask,
    cost => hasGold(cost) && asker.through(send),
  )
}
