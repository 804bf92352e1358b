/*
 * Handles what comes back from the player's shares: free coins, share boxes, tips about a share's
 * success and the state of the welcome reward. Stored values are written before their event goes
 * out.
 */
import { EventId } from '@/core/const'
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_FreeCoin, counters => {
  DATA.UserData.UpdateFreeCoin(counters)
  EVENT.emit(EventId.FreeCoinUpdate)
})
handle(ResponseId.PUSH_SHAREBOX, ({ shareBoxs }) => {
  const welcome = findService('welcomeReward')
  // Must be read before the list is replaced, because the check below needs the state from before
  // this push. Without the service it counts as false.
  const hadIt = welcome?.isHaveWelcomeRewardShareBox() ?? false
  DATA.UserData.UpdateShareBoxList(shareBoxs)
  welcome?.checkWelcomeReward(hadIt)
})

/** Where the player had shared from. */
enum SharedFrom {
  ArmyUnlocked = 15005,
  CoinTree = 16004,
  ActivityBox = 16008,
}
handle(ResponseId.SHARE_PUSH, ({ shareId, common }) => {
  // An id that comes as text has to become a number to equal an enum member.
  const from = Number(shareId)
  if (from === SharedFrom.ArmyUnlocked) tip('100032')
  if (from === SharedFrom.ActivityBox) tip('100035')
  // Other shares are done after their tip; only the coin tree also fetches its data again below.
  if (from !== SharedFrom.CoinTree) return
  const name = common?.moneyTree?.name
  if (name) tip('100033', name)
  else tip('100034')
  findService('coinTree')?.GetSharkMoneyTreeData()
})

/** Somebody has come through the player's science share. */
const guest = (id: (typeof ResponseId)['SCIENCE_SHARE_USER' | 'SCIENCE_SHARE_NEWUSER'], textId: string) =>
  handle(id, () => {
    EVENT.emit(EventId.ScienceShareGetNewUser)
    tip(textId)
  })
guest(ResponseId.SCIENCE_SHARE_USER, '100030')
guest(ResponseId.SCIENCE_SHARE_NEWUSER, '100031')

handle(ResponseId.WELCOME_REWARD_STATE, ({ isGetMunitions }) => {
  // A missing value is stored as 0.
  DATA.UserData.updateGetMunitions(isGetMunitions ?? 0)
  EVENT.emit(EventId.ReloadWelcomeRewardBuilding)
})
