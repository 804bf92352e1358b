/*
 * Checks the share data through DATA.UserData: the tips for new boxes, the merging of repeated
 * friends and the groups of a share point. The expected tips are built from text ids, with a
 * friend's name between them.
 */
import { beforeEach, expect, test } from 'vitest'
import { startAnew, toldBy } from '#/tests/pushed'
import { some } from '#/tests/some'
import { DATA } from '@/data'

const friend = (uid: number, username: string) => ({ uid, playerInfo: JSON.stringify({ username }) })
const COLLECTOR = { id: 702, playerList: [friend(1, 'Ann'), friend(2, 'Bo')] }
const REPAIR = { id: 901 }

beforeEach(startAnew)

test.each([
  ['the last friend who helped', [COLLECTOR, REPAIR], '112161Bo112171100522'],
  ['a friend without a name', [{ id: 702, playerList: [friend(1, '')] }], '100520100522'],
  ['the repair', [REPAIR, { ...COLLECTOR, playerList: [] }], '100523'],
  ['nothing else', [{ id: 3, playerList: [friend(1, 'Ann')] }], undefined],
])('a push of boxes tells of %s', (_, boxes, tip) => {
  // The order counts: the update event comes before the tip. With the login flag, the same boxes
  // give the event alone.
  const events = ['UpdateShareBox', ...(tip ? [`tip "${tip}"`] : [])]
  expect(toldBy(() => DATA.UserData.UpdateShareBoxList(some(boxes)))).toEqual(events)
  expect(toldBy(() => DATA.UserData.UpdateShareBoxList(some(boxes), true))).toEqual(['UpdateShareBox'])
})

test('a friend stands once in a box, where he came first', () => {
  // The third entry repeats friend 1 with a text id and no profile. It sets his state to 2, while
  // his name and his first place stay.
  const playerList = [friend(1, 'Ann'), friend(2, 'Bo'), { uid: '1' as never, state: 2 }]
  DATA.UserData.UpdateShareBoxList(some([{ id: 5, playerList }, null as never]), true)
  const players = DATA.UserData.getShareBoxDataById('5')!.PlayerList
  expect(players.map(({ State, PlayerInfo }) => [State, PlayerInfo.username])).toEqual([
    [2, 'Ann'],
    [0, 'Bo'],
  ])
})

test('a share draws from the groups that exist, in its order', () => {
  const user = DATA.UserData
  user.UpdateShareData(
    some([
      { id: 1, groupId: '3|9|4', type: 2, para: 'x' },
      { id: 2, groupId: 0 },
    ]),
  )
  // The groups arrive as 4, 3 but come out as 3, 4, the order in groupId; 9 is skipped because no
  // such group exists.
  user.UpdateShareGroupData(some([{ id: 4 }, { id: 3 }]))
  const groups = (id: number) => user.getShareDataById(id)!.GroupList.map(({ Id }) => Id)
  expect([groups(1), groups(2)]).toEqual([[3, 4], []])
  expect(user.getShareDataByBoxTypeAndPara('2', 'x')?.Id).toBe(1)
})
