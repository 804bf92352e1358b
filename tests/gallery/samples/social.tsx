import { DATA } from '@/data'
import { UI } from '@/ui'

/** Somebody whom the sample's player knows. */
const friendUid = () => String([...DATA.UserData.Friends.keys()][0])

export default {
  'Power ranks': () => UI.OpenUI('PowerRankPanel'),
  'Card of a player': () => UI.OpenUI('PlayerInfoPanel', friendUid(), 'Chat'),
  Friends() {
    DATA.UserData.Friendings.clear()
    UI.OpenUI('FriendsPanel')
  },
  'Friend requests'() {
    DATA.UserData.UpdateFriending({
      targetUid: 1,
      targetLv: 27,
      worldId: 2,
      playerInfo: JSON.stringify({ nickname: '<b>Wolfeschlegelsteinhausen', avatarurl: 'granny' }),
      content: 'WWWWWWWWWWWWWWWWWWWW',
      requestTime: DATA.ServerTime - 90_000,
    })
    UI.OpenUI('FriendingPanel')
  },
  'Ask for a friendship': () => UI.OpenUI('AddFriendContentPanel', friendUid()),
  Mine: () => UI.OpenUI('strengthenPanel'),
  'Mine: recipes': () => UI.OpenUI('StrengthenminingPanel'),
  'Mine: ore exchange': () =>
    UI.OpenUI('StrengthenexchangePanel', DATA.UserData.StrengthenData?.miningSpecs?.[0]),
}
