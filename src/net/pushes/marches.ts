/*
 * Passes march pushes to the world march service and applies army states and attacks to the user
 * data, telling the views afterwards.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { eachEntry } from '@/data/store'
import { EVENT } from '@/framework/events'
import { findService, serviceInUse } from '@/framework/service'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

/**
 * Looked up anew for each push, so a service registered later is still found. While there is none,
 * the push is dropped.
 */
const marches = () => findService('worldMarches')

handle(ResponseId.MARCH_INFO, march => marches()?.PushMarchInfo(march))
handle(ResponseId.USER_MARCH_INFO, march => marches()?.PushUserMarchInfo(march))
handle(ResponseId.MARCH_ATTACKMONSTER_FINISH, result => marches()?.PushMarchAttackMonsterFinish(result))

handle(ResponseId.USERARMY_MARCHSTATE, ({ armyInfos }) => {
  eachEntry(armyInfos, 'armyInfos', army => {
    DATA.UserData.UpdateArmy(army)
    EVENT.emit(EventId.Army_Update, army.id)
  })
})

handle(ResponseId.PUSH_ATTACK_ARMIES, attack => {
  DATA.UserData.updateAttackArmies(attack)
  // The attack is stored first, and the alert is skipped if the main UI is not in use.
  serviceInUse('mainUI')?.showAlert()
})
