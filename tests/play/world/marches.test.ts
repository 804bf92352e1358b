/*
 * Checks what the client makes of marches on the world map: the list, the drawn armies, the
 * camera, speed-ups, recalls and the move of the city. `onMap` enters the map and returns tools to
 * pick a target, send an army and count visible nodes. Some tests send real armies through the
 * server. Others push marches made by hand, which lets them choose ids, times and places.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { serverMarch } from '#/tests/serverMarch'
import { GameDefine } from '@/core/const'
import { type Coord, MarchState, MarchType, WorldMapEntityType } from '@/core/world'
import type { Game } from '../Game'
import { enterWorld } from './travelling'

const SPEED_UP = 280001
/** In gold. */
const PRICE = 2

/** The player on the world map. He sends armies as the formation screen does. */
async function onMap(game: Game) {
  await enterWorld(game)
  const { service, DATA, screen } = game.client
  const marches = service('worldMarches')
  const home = DATA.UserData.WorldCoord
  // A step across counts 80 pixels and a step down 58. A tile 3 across and 4 down is the root of
  // 240² + 232², about 334 pixels away.
  const away = ({ x, y }: Coord) => Math.hypot(80 * (x - home.x), 58 * (y - home.y))
  return {
    marches,
    home,
    user: DATA.UserData,
    /** The nearest tile of a kind that is at least so many pixels from the city, and nobody's target. */
    nearest: (type: WorldMapEntityType, atLeast = 0) =>
      [...service('worldMapModel').entities.values()]
        .filter(tile => tile.type === type)
        // A mine of coins fills a small army's load within seconds.
        .filter(
          tile =>
            service('worldMapModel').getResourceInfoByTileId(tile.id)?.type !== GameDefine.ResourceType.Coin,
        )
        .map(({ tileX: x, tileY: y }) => ({ x, y }))
        .filter(
          ({ x, y }) => ![...marches.march.values()].some(one => one.target_tx === x && one.target_ty === y),
        )
        .filter(place => away(place) >= atLeast)
        .sort((a, b) => away(a) - away(b))[0]!,
    // Sends one soldier and waits for the march to appear. It is then found by its target, so two
    // marches to one tile would be mixed up; `nearest` therefore skips tiles that are already a
    // target.
    async send(type: MarchType, to: Coord) {
      // Throws if no unit can fight, for instance when all of them are out.
      const { ArmyId: armyId } = DATA.UserData.Armys.find(unit => unit.CanBattle)!
      marches.worldMapMarch(type, to, [{ pos: 1, armyId, armyNum: 1 }], undefined, [])
      await game.wait(0.5)
      return marches.ownMarchTo(to)!
    },
    count: (name: string) => screen.visible().filter(node => node.name === name).length,
  }
}

test('a march is watched, sped up and recalled; a second player sees it', async () => {
  const game = await play()
  const ben = await game.join({ account: 'ben' })
  const { marches, user, nearest, send } = await onMap(game)
  const his = await onMap(ben)
  // At least 1200 pixels away, so that the march is still under way through all the steps before
  // its recall.
  const march = await send(MarchType.ATTACK_MONSTER, nearest(WorldMapEntityType.Monster, 1200))
  expect(game.text('myMarches')).toMatch(/1\/3.*Deployed.*00:00:\d\d/)
  expect(his.marches.march.get(march.marchId)).toMatchObject({
    uid: user.UID,
    marchState: MarchState.MARCHING,
  })
  expect(user.Armys.filter(unit => unit.March)).toHaveLength(1)

  // A profile that can't be read leaves the name with which the march came.
  ben.server.answers.set('PLAYER_INFO', () => ({ playerInfo: '{' }))
  ben.client.service('ui').OpenUI('WorldUIMarchDetailInfo', String(march.marchId))
  await ben.wait(0.5)
  expect(ben.screenTexts()).toContain(user.Name)

  // One that has arrived has no details any more, and the camera stays free.
  const { endTime } = march
  // Only the client's copy is changed, and its real end is put back below, because the speed-up
  // and the recall need a march that still runs.
  march.endTime = game.client.DATA.ServerTime
  game.tap('marchCell')
  await game.wait(0.5)
  expect(game.isOpen('WorldUIMarchDetailInfo')).toBe(false)
  march.endTime = endTime

  game.tap('marchAction')
  await game.wait(1)
  // The answer is held back for a second, so the second tap falls while the first is still open.
  // The two taps together may use only one item.
  game.server.faults.delay('MARCH_SPEED_UP', 1)
  game.tap('use')
  game.tap('use')
  await game.wait(2)
  expect(user.getItemAmount(SPEED_UP)).toBe(4)
  expect(marches.march.get(march.marchId)!.endTime).toBeLessThan(endTime - 10)
  game.tap('WorldMarchSpeedUp/close')
  await game.wait(1)

  game.tap('marchCell')
  await game.wait(1)
  game.tap('Recall')
  await game.wait(1)
  expect(game.text('myMarches')).toContain('Returning')
  await game.wait(10)
  // Both sides must forget the march: the sender counts none, and the second player no longer has
  // it in his map.
  expect([marches.myMarchNum, his.marches.march.has(march.marchId)]).toEqual([0, false])
  expect([user.Armys.filter(unit => unit.March), game.errors]).toEqual([[], []])
})

test('a speed-up that the player lacks is bought only after a question, and paid once on a lost line', async () => {
  const game = await play()
  const { user, nearest, send } = await onMap(game)
  const to = nearest(WorldMapEntityType.Monster, 1200)
  await send(MarchType.ATTACK_MONSTER, to)
  const gold = user.Resource.Gold
  game.tap('marchAction')
  await game.wait(1)
  // Takes the whole stock while the popup is open, so the popup itself has to change from using to
  // buying.
  game.onServer.store(game.player, 'items', SPEED_UP, -5)
  await game.wait(0.5)
  expect(game.screenTexts()).not.toContain('Use')
  // The filter below knows three messages, and only the one about gold may appear. A refused
  // purchase must leave his gold as it was.
  game.server.faults.refuse('MARCH_SPEED_UP', '100178')
  game.tap('buy')
  await game.wait(1)
  game.tap('Buy and use')
  await game.wait(0.5)
  expect(game.screenTexts().filter(text => /Not enough gold|Full speed|go through/.test(text))).toEqual([
    'Not enough gold',
  ])
  expect(user.Resource.Gold).toBe(gold)

  // Here the purchase goes through, but its answer is lost. The long wait leaves room for another
  // try, which must not pay again: gold falls by 2, not by 4.
  game.server.faults.loseAnswer('MARCH_SPEED_UP')
  game.tap('buy')
  await game.wait(1)
  game.tap('Buy and use')
  await game.wait(20)
  expect([user.Resource.Gold, game.errors]).toEqual([gold - PRICE, []])
})

test('gatherers are counted after a new start on the island, and come home when called', async () => {
  const game = await play()
  const first = await onMap(game)
  await first.send(MarchType.GATHER_RESOURCE, first.nearest(WorldMapEntityType.Resource))
  await game.wait(12)
  expect(game.text('myMarches')).toContain('Gathering')

  await game.reload()
  await game.wait(1)
  // Counted before he enters the map, so the number doesn't depend on the map being open.
  // Afterwards `onMap` is called anew, and the tools in `first` are no longer used.
  expect(game.client.service('worldMarches').myMarch.size).toBe(1)
  const { marches, nearest, count, send } = await onMap(game)
  await send(MarchType.ATTACK_MONSTER, nearest(WorldMapEntityType.Monster))
  expect(game.text('count')).toBe('2/3')
  let fights = 0
  // 24 looks, half a second apart, cover 12 seconds. A single look could miss the effect, so one
  // sighting in all of them is enough.
  for (let i = 0; i < 24; i++, await game.wait(0.5)) fights += count('prefabWorldMarchBattleEffect')
  expect(fights).toBeGreaterThan(0)

  game.tap('Recall')
  await game.wait(20)
  expect([marches.myMarchNum, game.errors]).toEqual([0, []])
})

test('armies exist only in view, three rallies show heads, and an overdue march goes', async () => {
  const game = await play()
  const { marches, home, count } = await onMap(game)
  const now = game.client.DATA.ServerTime
  // Shared by all the marches below; those that pass a later `marchArrive` or other ids override
  // it. Without that they arrive after 3 seconds.
  const times = { marchStartTime: now, marchArrive: now + 3, marchType: MarchType.ALLIANCE_RALLY_BATTLE }
  const near = { x: home.x + 2, y: home.y }
  for (const marchId of [901, 902, 903, 904])
    game.push('MARCH_INFO', serverMarch(home, near, { ...times, marchId, mc: 2, av: 'boy', mavs: ['girl'] }))
  game.push(
    'MARCH_INFO',
    serverMarch({ x: 10, y: home.y }, near, { ...times, marchId: 905, marchArrive: now + 900 }),
  )
  // Runs far from the part of the map in view, so it must not be drawn.
  game.push('MARCH_INFO', serverMarch({ x: 400, y: 900 }, { x: 402, y: 900 }, { ...times, marchId: 906 }))
  await game.wait(1)
  const drawn = () =>
    ['901', '905', '906'].map(id => marches.march.has(id) && Boolean(marches.march.get(id)!.armyNode))
  // Four rallies pass close by, but only three show heads, two each, which makes 6. 905 is known
  // but not drawn: it needs 900 seconds and has barely left its distant start.
  expect([drawn(), marches.march.has('905'), count('headerBorder')]).toEqual([[true, false, false], true, 6])
  // Eight seconds have passed by now, and the rallies were due after three. No message ended them,
  // so the client has to remove them by itself.
  await game.wait(7)
  expect([drawn(), count('headerBorder'), game.errors]).toEqual([[false, false, false], 0, []])
})

test('on a tablet the list of marches and the pointer to the city leave the keys of the map free', async () => {
  const game = await play()
  const { marches, home, user } = await onMap(game)
  game.client.engine.screen.resize({ width: 768, height: 1024 })
  const marchArrive = game.client.DATA.ServerTime + 900
  const away = { x: home.x + 40, y: home.y }
  // The ids come out of order, and one of them is no number. The list must still show the numbers
  // in rising order and `rally-a` last.
  for (const marchId of [902, 'rally-a', 901, 903, 904, 905, 906])
    marches.worldMarchDataHandler({
      marchInfo: serverMarch(home, away, { marchId, marchArrive, uid: user.UID }),
    })
  await game.wait(2)
  expect(game.text('myMarches')).toContain('7/')
  expect(marches.ownMarches.map(march => march.marchId).join()).toBe('901,902,903,904,905,906,rally-a')
  // The tap has to reach the key although seven marches are listed. Each coordinate may be one of
  // two neighbours, as the pattern allows.
  game.tap('leftBottomNode/minimap')
  await game.wait(1)
  expect(game.text('coordinate')).toMatch(/^X:25[56] Y:51[23]$/)
  // The city lies below, on the right.
  game.client.service('worldMap').showTile({ x: home.x - 36, y: home.y - 90 })
  await game.wait(1)
  game.tap('btn_minimap')
  await game.wait(1)
  expect(game.isOpen('WorldMinimap')).toBe(true)
})

test('the camera lets go of an army that is no longer drawn, whose node another march may get', async () => {
  const game = await play()
  const { marches, home } = await onMap(game)
  const now = game.client.DATA.ServerTime
  // Half of its 900 seconds are over, so the army stands midway: with `dx` 2 it is drawn one tile
  // to the right of the city.
  const march = (marchId: number, dx: number, more = {}) =>
    serverMarch({ x: home.x + dx, y: home.y }, home, {
      marchId,
      marchStartTime: now - 450,
      marchArrive: now + 450,
      ...more,
    })
  game.push('MARCH_INFO', march(901, 2))
  await game.wait(0.5)
  marches.march.get('901')!.armyNode!.getComponent<any>('WorldMarchComponent').onBtnClick()
  await game.wait(0.5)
  const camera = game.client.screen.find('container/camera')!
  const followed = camera.x
  // The same id again, now gathering, so its army is no longer drawn and its node is free for 902,
  // which comes from the other side.
  game.push('MARCH_INFO', march(901, 2, { state: MarchState.GATHERING }))
  game.push('MARCH_INFO', march(902, -2))
  await game.wait(0.5)
  expect(marches.march.get('902')!.armyNode).toBeDefined()
  // -1 digits allow a difference of less than 5 pixels. A camera that still held the node would
  // move left with 902.
  expect(camera.x).toBeCloseTo(followed, -1)
})

test('the city moves for an item, but not while an army is out', async () => {
  const game = await play()
  const { home, user, nearest, send } = await onMap(game)
  const model = game.client.service('worldMapModel')
  // The nearest plain tile in the city's row, the right side before the left at each distance.
  const x = [2, -2, 4, -4, 6, -6].map(step => home.x + step).find(one => model.checkIsPlainTile(one, home.y))!
  const march = await send(MarchType.ATTACK_MONSTER, nearest(WorldMapEntityType.Monster))
  game.client.moveCity(x, home.y)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('Call your armies home before you move')
  // From begin to end is the way out, so twice that gives the army time to be home again, and the
  // second move finds none away.
  await game.wait(2 * (march.endTime - march.beginTime))

  game.client.moveCity(x, home.y)
  await game.wait(1)
  game.tap('UseItemCommonPanel/button')
  await game.wait(1)
  expect(user.WorldCoord).toEqual({ x, y: home.y })
  // The old tile must be empty and the new one must hold the city, so the move left no second city
  // behind.
  expect([home.x, x].map(one => model.getTileInfoByCoord(one, home.y)?.type)).toEqual([
    undefined,
    WorldMapEntityType.City,
  ])
})
