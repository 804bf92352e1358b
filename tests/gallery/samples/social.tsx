/*
 * Opens the panels for ranks, friends and the mine. Entries that need certain data write it into
 * the user's data first and then open the panel, so the changes stay there for samples opened
 * later.
 */
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { DATA } from '@/data'
import { UI } from '@/ui'

/** Somebody whom the sample's player knows. */
const friendUid = () => String([...DATA.UserData.Friends.keys()][0])

export default {
  'Power ranks': () => UI.OpenUI('PowerRankPanel'),
  'Card of a player': () => UI.OpenUI('PlayerInfoPanel', friendUid(), 'Chat'),
  Friends() {
    const heads = ['girl', 'smith', 'dj', 'star', 'rocker', 'scarfed']
    // The index drives all the variety: levels run from 9 to 29 in steps of 4, every second friend
    // is online, beginning with Old Iron, and the times lie 20,000 to 120,000 back.
    for (const [i, nickname] of ['Pia', 'Old Iron', '小林', 'Екатерина', 'Zap', 'نور'].entries())
      DATA.UserData.UpdateFriend({
        targetUid: i + 1,
        targetLv: 9 + 4 * i,
        worldId: i + 1,
        playerInfo: JSON.stringify({ nickname, avatarurl: heads[i] }),
        isOnline: i % 2,
        time: DATA.ServerTime - 20_000 * (i + 1),
      })
    // Drops pending requests, such as the one that the next sample adds.
    DATA.UserData.Friendings.clear()
    UI.OpenUI('FriendsPanel')
  },
  'Friend requests'() {
    DATA.UserData.UpdateFriending({
      targetUid: 1,
      targetLv: 27,
      worldId: 2,
      playerInfo: JSON.stringify({ nickname: '<b>Granny Jo</b>', avatarurl: 'granny' }),
      content: 'WWWWWWWWWWWWWWWWWWWW',
      requestTime: DATA.ServerTime - 90_000,
    })
    UI.OpenUI('FriendingPanel')
  },
  'Ask for a friendship': () => UI.OpenUI('AddFriendContentPanel', friendUid()),
  'Mine: idle': () => UI.OpenUI('strengthenPanel'),
  'Mine: at work'() {
    const { ServerTime, UserData } = DATA
    // The same ore may come up twice; each find becomes its own reward with a count of 1.
    const finds = [ITEM.ore, SIZES.coal, ITEM.ore + 2, ITEM.ore, SIZES.gold, ITEM.ore + 3, ITEM.ore + 1]
    UserData.SetStrengthenData({
      ...UserData.StrengthenData,
      startTime: ServerTime - 7 * 1800 + 4,
      endTime: ServerTime + 9 * 1800,
      rewards: finds.map(itemId => ({ itemId, itemCount: 1, state: 0 })),
      awardIndex: -1,
    })
    UI.OpenUI('strengthenPanel')
  },
  'Mine: recipes': () => UI.OpenUI('StrengthenminingPanel'),
  'Mine: ore exchange': () =>
    UI.OpenUI('StrengthenexchangePanel', DATA.UserData.StrengthenData?.miningSpecs?.[0]),
}
