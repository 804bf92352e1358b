/*
 * Checks which source wins when a player is shown, how defaults fill an empty profile, and what is
 * stored and sent after the platform answers. The services are replaced by stubs, and `startAnew`
 * runs before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { startAnew, toldBy } from '#/tests/pushed'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { PlayerInfo } from '.'

beforeEach(startAnew)

// Empty strings and a `usergender` of 0 count as missing, so the next source is used: 0 with a
// `gender` of 2 gives 2. Cut-off JSON and null leave the profile empty.
test.each([
  [{ username: '', nickname: 'Ann' }, 'Ann', '', 0],
  [{ username: 'Bo', nickname: 'Ann', avatarurl: '', headimgurl: 'a.png' }, 'Bo', 'a.png', 0],
  [{ usergender: 0, gender: 2 }, 'nobody', '', 2],
  ['{"nickname":"Ann","avatarurl":"b.png"}', 'Ann', 'b.png', 0],
  ['{"nickname', 'nobody', '', 0],
  [null, 'nobody', '', 0],
])('%j is shown as %s', (profile, name, picture, gender) => {
  const player = new PlayerInfo(profile)
  expect([player.getDisplayName('nobody'), player.getDisplayAvatarUrl(), player.gender]).toEqual([
    name,
    picture,
    gender,
  ])
})

test('a player without a profile gets a name, a picture and the gender on it', () => {
  replaceService('platform', { getHeadFileNames: () => ['icon_man01_1'] })
  const { playerInfo } = DATA.UserData.PlayerInfoData
  DATA.UserData.PlayerInfoData.initDefaultPlayerInfo()
  // The defaults set both nickname and picture, which is what `authorized` asks for.
  expect([playerInfo.authorized, playerInfo.gender]).toEqual([true, 1])
  expect(playerInfo.headimgurl).toContain('icon_man01_1')
})

test("the platform's words become the game's; only some editions send them on", () => {
  const sent: unknown[] = []
  replaceService('net', { send: (id: number, params: unknown) => void sent.push([id, params]) } as any)
  const { PlayerInfoData } = DATA.UserData
  const info = { nickName: 'Ann', avatarUrl: 'a.png', city: 'Oslo' }
  const getUserInfo = ({ success }: any) => success({ userInfo: info })

  replaceService('platform', { disableOldUpdatePlayerInfo: true, getUserInfo })
  expect(toldBy(() => DATA.UserData.UpdatePlayerInfoData({ username: 'Bo' }))).toEqual([])
  // The update above replaced the whole profile, including what the stub's immediate answer had
  // just written. Asking again merges the platform's words into the profile with "Bo".
  PlayerInfoData.getPlatformData()
  expect(PlayerInfoData.playerInfo.data).toEqual({
    username: 'Bo',
    nickname: 'Ann',
    headimgurl: 'a.png',
    city: 'Oslo',
  })
  expect(sent).toEqual([])

  replaceService('platform', {
    disableOldUpdatePlayerInfo: false,
    getUserInfo,
    submitPlatformRequestId: () => 890 as any,
  })
  expect(toldBy(() => PlayerInfoData.getPlatformData())).toEqual(['PlayerInfo_Update'])
  // The platform's raw answer goes out first, under its own keys; the merged profile follows as
  // JSON text.
  expect(sent).toEqual([
    [890, info],
    [802, { playerInfo: JSON.stringify(PlayerInfoData.playerInfo.data) }],
  ])
})
