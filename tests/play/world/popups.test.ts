/*
 * Plays the real client against a server in the same process and checks what taps on the world map
 * open, close or send. A test enters the world, brings a tile to the middle with the travelling
 * helpers, and then reads panels by their names and a popup's tile from its component. Changes are
 * made on the server or through its faults, and a wait follows so that the client can take them
 * in. Tiles that a search or a filter has picked are not known beforehand, so their place is read
 * back from the client.
 */
import { expect, test, vi } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { play } from '#/tests/play'
import { WorldMapEntityType as Type } from '@/core/world'
import type { PanelName } from '@/ui/panels'
import { enemyCity, enterWorld, hurry, search, sendArmy, tapTile } from './travelling'

/**
 * The same panel puts different questions in these tests, about the shield, a rival at the mine or
 * grown monsters, so its text is read where the question matters.
 */
const WARNING = 'ConfirmPanel'

test('a touch outside a popup closes it and still drags the map; a tap there opens no second one', async () => {
  const game = await play()
  await enterWorld(game)
  await game.press('WorldMap')
  // The pattern also fixes the order of the texts, with the city's name before its three buttons.
  expect(game.text('WorldUICity')).toMatch(/My city.*Enter.*Umbrella.*Looks/)
  // This press falls on the same spot as the first. If it closed the popup and also counted as a
  // tap on the tile, the popup would be open again at once.
  await game.press('WorldMap')
  expect(game.isOpen('WorldUICity')).toBe(false)

  await game.press('WorldMap')
  const before = game.text('coordinate')
  game.drag('WorldMap', 250, 0)
  await game.wait(1)
  // The first false says that the popup is gone, the second that the coordinate has changed, so
  // one and the same touch did both.
  expect([game.isOpen('WorldUICity'), game.text('coordinate') === before]).toEqual([false, false])
})

test('a short tap leads from one crate to the next', async () => {
  const game = await play()
  const { engine, service } = game.client
  await enterWorld(game)
  const [first, second] = game.onServer.dropsOf(game.server).crates
  // Both crates need a node for the taps below, so the view is centred two columns and four rows
  // away from the first one, not on it.
  service('worldMap').showTile({ x: first!.x - 2, y: first!.y + 4 })
  await game.wait(2)
  // The second crate is tapped first, so the last round goes back to the one the view was set by.
  const crates = [second!, first!].map(({ x, y }) => service('worldMapModel').getTileInfoByCoord(x, y)!)
  for (const crate of crates) {
    // Nothing closes the popup between the rounds, so the second tap is made while the popup of
    // the other crate is still open.
    engine.tap(crate.node!)
    await game.wait(1)
    const popup = service('ui').getUIByUIData('AirDropPanel')?.getComponent<any>('AirDropPanel')
    // The panel has the same name for both crates. Only the id of its tile tells that the content
    // has changed with the tap.
    expect(popup?.tileInfo.id).toBe(crate.id)
  }
})

test('a fortress shows its own popup while that of another is open, and a second tap leaves it there', async () => {
  const game = await play({ player: 'rich' })
  const { service } = game.client
  await enterWorld(game)
  const tiles = [...service('worldMapModel').entities.values()]
  // Two fortresses are enough: the first opens the popup, and the second must take it over while
  // it is open.
  for (const { id, tileX, tileY } of tiles.filter(({ type }) => type === Type.Territory).slice(0, 2)) {
    service('worldMap').showTile({ x: tileX, y: tileY })
    await game.wait(1)
    await game.press('WorldMap')
    const popup = service('ui').getUIByUIData('WorldFunctionTile')!
    expect(popup.getComponent<any>('WorldFunctionTile').tileInfo.id).toBe(id)
    await game.press('WorldMap')
    // The check is for the same node, not for an equal one, so a popup that closed and opened
    // again would fail here.
    expect(service('ui').getUIByUIData('WorldFunctionTile')).toBe(popup)
  }
})

test('a popup outlives its tile, and shows a code when it should attack it; only that of a mine closes', async () => {
  const game = await play({ player: 'rich' })
  const { cityOf, damage, dropsOf, worldOf } = game.onServer
  const world = worldOf(game.server)
  await enterWorld(game)
  // Makes sure that the popup is open before its tile ends, and returns whether it still is two
  // seconds later. Without the first check a popup that never opened would pass for one that
  // closed.
  const outlives = async (popup: PanelName, end: () => void) => {
    await game.wait(1)
    expect(game.isOpen(popup), popup).toBe(true)
    end()
    await game.wait(2)
    return game.isOpen(popup)
  }
  // The search picks the tile, so its place is taken from the popup's own component and looked up
  // among the server's tiles. It must run while the popup is open.
  const removeTileOf = (popup: PanelName, component: string) => {
    const { tileInfo } = game.client.service('ui').getUIByUIData(popup)!.getComponent<any>(component)
    world.tiles.remove(world.tiles.at({ x: tileInfo.tileX, y: tileInfo.tileY })!)
  }

  const place = enemyCity(game)
  await tapTile(game, place)
  const city = world.tiles.at(place) as ReturnType<typeof cityOf>
  const moveAway = () => {
    // One blow need not be enough to move the city, so the blows go on until its column differs. A
    // move within the same column would not end the loop.
    while (city.x === place.x) damage(world, city)
  }
  expect(await outlives('WorldUICity', moveAway)).toBe(true)
  // The popup has outlived its city, so it has to be closed by hand before the next tile is
  // tapped.
  game.client.service('ui').CloseAllUI()
  const [crate] = dropsOf(game.server).crates
  await tapTile(game, crate!)
  expect(await outlives('AirDropPanel', () => world.tiles.remove(crate!))).toBe(true)
  game.client.service('ui').CloseAllUI()

  await search(game, 'mines')
  expect(
    await outlives('WorldResourcePopup', () => removeTileOf('WorldResourcePopup', 'WorldResourcePopup')),
  ).toBe(false)
  await search(game, 'monsters')
  // Here the component has another name than its panel, which is why the helper takes both.
  expect(await outlives('WorldUIEnemy', () => removeTileOf('WorldUIEnemy', 'WorldMapEnemyComponent'))).toBe(
    true,
  )
  // The popup still offers an attack on a monster that the server has already removed, so the
  // answer is an error code.
  game.tap('WorldUIEnemy/attack')
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('error code 1')
  await game.wait(1)
  // The popup closes after the refusal, and the refusal does not count among the client's errors.
  expect([game.isOpen('WorldUIEnemy'), game.errors]).toEqual([false, []])
})

test('a monster in view grows with the player, as its popup says', async () => {
  const game = await play({ player: 'finished' })
  await enterWorld(game)
  await search(game, 'monsters')
  await game.wait(1)
  const { tileInfo } = game.client
    .service('ui')
    .getUIByUIData('WorldUIEnemy')!
    .getComponent<any>('WorldMapEnemyComponent')
  // The monster's tile was read before this gain. Its id still finds the monster afterwards, and
  // its label node is the one looked at below.
  game.onServer.gainExperience(game.player, experienceAt(13))
  await game.wait(1)
  const { level } = game.client.service('worldMapModel').getEnemyInfoByTileId(tileInfo.id)!
  // The expected level comes from the client's model, so the label on the map has to agree with
  // what the model knows after the gain.
  expect(tileInfo.bmLabelNode.getComponent('LevelLabel').monsterLevelLabel.text).toBe(`Lv.${level}`)
})

test('the popup of a free mine shows the yield of a new level', async () => {
  const game = await play({ player: 'finished' })
  await enterWorld(game)
  await search(game, 'mines')
  await game.wait(1)
  // Takes the first word after the caption. It is a function because the text must be read again
  // after the gain, and it throws if the popup shows no yield.
  const shown = () => game.text('WorldResourcePopup').match(/Yield an hour (\S+)/)![1]
  const before = shown()
  game.onServer.gainExperience(game.player, experienceAt(13))
  await game.wait(3)
  expect(shown()).not.toBe(before)
})

test('the warning about the own shield waits for the server, and shows when it refuses to say', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  const neighbour = enemyCity(game)
  // Closes what the last attempt left open, so that each attempt starts from a fresh popup of the
  // same neighbour.
  const attack = async () => {
    game.client.service('ui').CloseAllUI()
    await tapTile(game, neighbour)
    await game.press('BtnAttack')
  }
  // With this request refused the client cannot learn whether the shield is open, and it must warn
  // all the same.
  game.server.faults.refuse('GET_PLAYER_POINT', '100080')
  await attack()
  // No battle data means that the attack has not gone on behind the warning. A missing value is
  // turned into null so that both forms compare alike.
  expect([game.isOpen(WARNING), game.client.DATA.CurBattleData ?? null]).toEqual([true, null])

  game.client.service('ui').CloseAllUI()
  await tapTile(game, game.client.DATA.UserData.WorldCoord)
  // Opens the player's own shield, so that the second warning rests on a real answer and not on a
  // refusal.
  await game.press('BtnShield', 'UseItemCommonPanel/button')
  expect(game.screenTexts()).toContain('The umbrella is open')
  game.server.faults.delay('GET_PLAYER_POINT', 3)
  await attack()
  // The answer is still on its way: there is neither a warning nor a battle yet. The warning comes
  // only after the further wait below.
  expect([game.isOpen(WARNING), game.client.DATA.CurBattleData ?? null]).toEqual([false, null])
  await game.wait(2)
  expect(game.isOpen(WARNING)).toBe(true)
})

test.each(['an enemy', 'an ally'])(
  'who gathers where %s has come first keeps his umbrella, unless he agrees to fight',
  async rival => {
    const game = await play({ player: 'rich' })
    // A second client on the same server, so the rival's army is sent by real taps too.
    const ben = await game.join({ account: 'ben' })
    const { joinAlliance, ownAlliance } = game.onServer
    // The alliance is made before either of them enters the world, so the rival is an ally from
    // the first look at the map.
    if (rival === 'an ally') joinAlliance(ownAlliance(game.player), ben.player)
    await enterWorld(game)
    // The word below a key takes the tap too.
    await game.press('WorldMap', 'Umbrella', 'UseItemCommonPanel/button')
    game.client.service('ui').CloseAllUI()
    await search(game, 'mines')
    await game.press('gather')
    // The search chose the mine. Its place is read from the player's prepared battle, so that the
    // rival can be led to the very same one.
    const { targetPos } = game.client.DATA.CurBattleData!.otherData!
    await enterWorld(ben)
    await tapTile(ben, targetPos!)
    await ben.press('gather')
    await sendArmy(ben)
    // The rival must have arrived before the player sends his army, or nobody would have come
    // first.
    await hurry(ben)
    await sendArmy(game)
    const { DATA, service } = game.client
    // Whether the umbrella is still open, and how many marches the player has under way.
    const state = () => [DATA.UserData.ShieldTime! > DATA.ServerTime, service('worldMarches').myMarch.size]
    // Nothing has left and the umbrella is up, whether the rival is an enemy or an ally.
    expect(state()).toEqual([true, 0])
    if (rival === 'an ally') {
      // An ally cannot be fought over the mine, so there is a notice in place of a question, and
      // this case ends here.
      expect([game.isOpen(WARNING), game.screenTexts().includes('An ally is gathering there')]).toEqual([
        false,
        true,
      ])
      return
    }
    expect(game.text(WARNING)).toContain('folds your peace umbrella')
    await game.press('button_yes')
    // Agreeing does both at once: the umbrella is folded and the one march sets out.
    expect(state()).toEqual([false, 1])
  },
)

test('a monster that has grown while its attacker chose his units is attacked only after a question', async () => {
  const game = await play({ player: 'rich' })
  const { service } = game.client
  await enterWorld(game)
  await search(game, 'monsters')
  await game.press('WorldUIEnemy/attack')
  // The monsters grow while the formation screen is open, after the player has seen the old level.
  // The wait gives the client time to hear of it.
  game.onServer.gainExperience(game.player, experienceAt(31))
  await game.wait(3)
  await sendArmy(game)
  expect(game.text(WARNING)).toContain('the monsters have grown too')
  // The question holds the army back, so no march exists until it is answered with yes.
  expect(service('worldMarches').myMarch.size).toBe(0)
  await game.press('button_yes')
  expect([service('worldMarches').myMarch.size, game.errors]).toEqual([1, []])
})

test('players without an alliance scout each other; a scout that is refused or late opens no older report', async () => {
  const game = await play()
  const user = game.client.DATA.UserData
  expect(user.Alliance.isInAlliance()).toBe(false)
  await enterWorld(game)
  const neighbour = enemyCity(game)
  // One whole scouting from a clean screen. It returns whether a report has opened by the end of
  // the waits, and it throws if the scout panel does not come up.
  const scout = async () => {
    game.client.service('ui').CloseAllUI()
    await tapTile(game, neighbour)
    await game.press('BtnScout')
    expect(game.isOpen('WorldMapScoutPanel')).toBe(true)
    await game.wait(2.5)
    await game.wait(1)
    return game.isOpen('NBattleReportMail')
  }
  expect(await scout()).toBe(true)
  // The first scouting has left a report behind. After this refusal that older one must not open
  // in place of a new one.
  game.server.faults.refuse('WORLDMAP_SCOUT', '100182')
  expect(await scout()).toBe(false)
  expect(game.screenTexts()).toContain('Scouting failed')
  // No answer comes, so he sends scouts again, who would cost energy once more.
  game.server.faults.slow('WORLDMAP_SCOUT', 30)
  expect(await scout()).toBe(false)
  expect(game.screenTexts()).toContain('The report will come by mail')
  // The earlier request is still unanswered, so the scout panel does not open again and the helper
  // fails at one of its own steps.
  await expect(scout()).rejects.toThrow()
  expect(game.screenTexts()).toContain('One moment, the last one is on its way …')
})

test('a city under its shield refuses an attack, and is scouted for gold', async () => {
  const game = await play({ player: 'rich' })
  const { Resource } = game.client.DATA.UserData
  await enterWorld(game)
  await tapTile(game, enemyCity(game, true))
  await game.press('BtnAttack')
  // The attack leaves the popup open, and the popup of a shielded city has no button for plain
  // scouting.
  expect([game.isOpen('WorldUICity'), game.client.screen.find('BtnScout')]).toEqual([true, undefined])
  // The number is kept, while the resources are read again later from the same object, so the
  // client has to change that object in place.
  const gold = Resource.Gold
  await game.press('BtnSuperScout', 'button_yes')
  await game.wait(3)
  expect(Resource.Gold).toBeLessThan(gold)
  expect([game.isOpen('NBattleReportMail'), game.errors]).toEqual([true, []])
})

test('favourites are added, deleted by their own row, and lead to their tile', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  const add = () => game.press('tools/favorite', 'FavoriteAddPopup/add', 'WorldMap')
  await search(game, 'monsters')
  const monsterAt = game.text('coordinate')
  await add()
  await search(game, 'mines')
  await add()
  // Leads the view away from both favourites, so that the jump at the end can be told from staying
  // where it was.
  await tapTile(game, game.client.DATA.UserData.WorldCoord)
  await game.press('WorldMap', 'btn_shoucang_1')
  // Looks the rows up anew at each call, since deleting one changes the list.
  const rows = () => game.client.screen.visible().filter(node => node.name === 'favorite')
  expect(rows()).toHaveLength(2)

  await game.press('friends')
  expect(game.text('FavoriteListPopup')).toContain('Nothing here yet')
  await game.press('usual', 'manage')
  // Heights grow upwards, so the largest y is the top row. That is the mine, which was added last.
  const top = rows().sort((a, b) => b.y - a.y)[0]!
  game.client.engine.tap(top.find('checkbox')!)
  await game.press('delete')
  expect(rows()).toHaveLength(1)
  // The monsters' row is left, which shows that the checkbox belonged to the row it stood in.
  expect(game.text('FavoriteListPopup')).toContain('Rust raiders')
  await game.press('Rust raiders')
  expect([game.isOpen('FavoriteListPopup'), game.text('coordinate')]).toEqual([false, monsterAt])
})

test('coordinates, the pointer and the minimap move the map', async () => {
  const game = await play()
  const { screen, engine, DATA } = game.client
  await enterWorld(game)
  const { x, y } = DATA.UserData.WorldCoord
  await game.press('sousuo')
  game.type('serverEditBox', '0')
  await game.press('go')
  // The panel stays open after this refusal, so the fields below can be filled in without opening
  // it again.
  expect(game.screenTexts()).toContain('Servers are numbered 1–4090')
  game.type('serverEditBox', '1')
  game.type('xEditBox', '12a')
  // Text that is not a number is not taken, and the field goes back to the player's own column.
  expect(game.text('xEditBox')).toBe(String(x))
  game.type('yEditBox', '100')
  game.type('xEditBox', '600')
  await game.press('go')
  // The column 600 lies beyond the edge and becomes 511. The row 100 becomes 101, the neighbouring
  // row that goes with an odd column.
  expect(game.text('prefabWorldTilePopup')).toBe('X:511 Y:101')

  expect(game.text('milePointer')).toMatch(/^\d+KM$/)
  await game.press('milePointer')
  // The pointer leads home and then goes away, since the city is in the middle again.
  expect([game.text('coordinate'), screen.find('milePointer')]).toEqual([`X:${x} Y:${y}`, undefined])
  await game.press('leftBottomNode/minimap')
  // The middle lies between tiles.
  const middle = game.text('coordinate')
  expect(middle).toMatch(/^X:25[56] Y:51[23]$/)
  game.loseLine()
  await game.wait(15)
  // A lost line must neither move the view back to the city nor take the pointer away.
  expect([game.text('coordinate'), game.text('milePointer')]).toEqual([middle, expect.stringMatching(/KM$/)])

  // A pinch holds the lowest zoom steady, and the finger that rested in it is no tap.
  await game.press('btn_minimap')
  const map = screen.find('mapNode')!
  engine.touches.down(1, { x: 100, y: 800 })
  engine.touches.down(2, { x: 600, y: 800 })
  // The first finger rests at 100, so the gap shrinks from 500 to 100, 60 and 30. The scale has to
  // be the same at all three, which is the lowest zoom.
  const zooms = [200, 160, 130].map(to => {
    engine.touches.move(2, { x: to, y: 800 })
    return map.scale
  })
  // The moving finger leaves first. The other has not moved at all and would pass for a tap if the
  // pinch were forgotten.
  engine.touches.up(2)
  engine.touches.up(1)
  await game.wait(1)
  expect([new Set(zooms).size, zooms[0]! < 1, game.isOpen('WorldMinimap')]).toEqual([1, true, true])

  // The wheel zooms around the pointer.
  const pointer = { x: 400, y: 700 }
  // Keeps the point of the map that lies under the pointer. After the zoom the same spot on the
  // screen must show it within one unit.
  const [zoom, under] = [map.scale, engine.toLocal(map, pointer)]
  engine.turnWheel(pointer, { x: 0, y: -300 })
  expect(map.scale).toBeGreaterThan(zoom)
  expect(engine.distance(engine.toLocal(map, pointer), under)).toBeLessThan(1)
  engine.turnWheel(pointer, { x: 0, y: 300 })

  // The touch that closes a site's popup is none for the minimap.
  const site = screen
    .find('areaLayer')!
    .children.map(node => node.getComponent<any>('MinimapProvince'))
    .find(({ hasSite, node }) => hasSite && node.y > 100)
  engine.tap(site.siteBtn)
  await game.wait(1)
  expect(game.isOpen('WorldSitePanel')).toBe(true)
  engine.touches.down(1, { x: 360, y: 300 })
  engine.touches.up(1)
  await game.wait(1)
  // The site's popup is closed, but the minimap below it has not taken the same touch and stays
  // open.
  expect([game.isOpen('WorldSitePanel'), game.isOpen('WorldMinimap')]).toEqual([false, true])

  // A tap on the own city's mark snaps to the city.
  engine.tap(screen.find('pointNode/city')!)
  await game.wait(1)
  expect([game.isOpen('WorldMinimap'), game.text('coordinate')]).toEqual([false, `X:${x} Y:${y}`])
  expect(game.errors).toEqual([])
})

test('a button on the map moves out from under the pointer to the city', async () => {
  const game = await play()
  const { screen, engine, DATA, service } = game.client
  await enterWorld(game)
  const { x, y } = DATA.UserData.WorldCoord
  // Goes along the city's row in steps of two columns until a tile offers the button, since a tile
  // on the way may be taken. It starts far enough out for the pointer to show.
  for (let away = 20; !screen.find('Move here'); away += 2) {
    service('worldMap').showTile({ x: x + away, y })
    await game.wait(1)
    // The button stands above its tile.
    const pointer = engine.toWorld(screen.find('milePointer')!, { x: 0, y: 0 })
    // The tap lands 100 below the pointer, so that the button, standing above its tile, comes to
    // lie under it.
    engine.touches.down(1, { x: pointer.x, y: pointer.y - 100 })
    engine.touches.up(1)
    await game.wait(1)
  }
  expect(screen.find('milePointer')).toBeDefined()
  await game.press('Move here')
  expect(game.isOpen('UseItemCommonPanel')).toBe(true)
})

test('the small map shows the plane on its legs, and a crate once', async () => {
  const game = await play()
  const { screen, DATA } = game.client
  await enterWorld(game)
  const now = DATA.ServerTime
  const marks = screen.find('airDrops')!.children.length
  // The flight ends 8 seconds from now. The looks come after about 1.5, 5.5 and 9.5 seconds, so
  // two fall on different legs and the last one after the end.
  DATA.UserData.UpdateAirPlaneData({ start: now - 87, end: now + 8 })
  await game.wait(1.5)
  expect(screen.find('airplane')?.angle).toBe(90)
  const drop = (op: number, state: number) =>
    game.push('PUSH_AIRDROP_DROP_CHANGE', { op, info: { id: 400, point: 9000, state, item: 2 } })
  drop(1, 0)
  // The same crate is reported twice, and the count below may rise by one only.
  drop(1, 0)
  await game.wait(4)
  expect([screen.find('airplane')?.angle, screen.find('airDrops')!.children.length]).toEqual([0, marks + 1])
  // The same id again with another op takes the mark away, and the count is back where it began.
  drop(2, 3)
  await game.wait(4)
  expect([screen.find('airplane'), screen.find('airDrops')!.children.length]).toEqual([undefined, marks])
})

test('a city without a level shows none, on the map and in its popup, and is shared as one of level 1', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  const neighbour = enemyCity(game)
  const { tiles } = game.onServer.worldOf(game.server)
  const city = tiles.at(neighbour)!
  // The description is taken before the method is replaced, so everything but the level stays as
  // it was.
  const { p } = city.describe(game.player) as { p: object }
  city.describe = () => ({ p: { ...p, level: undefined } }) as any
  // Putting the tile again makes the server report it anew, now without a level.
  tiles.put(city)
  await tapTile(game, neighbour)
  expect(game.isOpen('WorldUICity')).toBe(true)
  expect(game.screenTexts().filter(text => /undefined|null/.test(text))).toEqual([])
  const sendChatInfo = vi.spyOn(game.client.service('chat'), 'sendChatInfo')
  await game.press('WorldUICity/share')
  // The character after LV1 must not be a digit, or a city of level 10 would pass as well.
  expect(JSON.parse(sendChatInfo.mock.lastCall![4]!).s).toMatch(/^LV1\D/)
})
