import { expect, test } from 'vitest'
import type { PlayerKind } from '#/server/core/Player'
import { builtPanels } from '#/tests/builtPanels'
import { Wiretap } from '#/tests/hostile/Wiretap'
import { type Game, play } from '#/tests/play'
import { openActivity, tabIds } from '../play/activities/hub'
import { tapItem } from '../play/island'
import { enterWorld, tapTile } from '../play/world/travelling'
import { Leaver } from './Leaver'
import { QUIET } from './quiet'
import { Walker } from './Walker'

/** A text id in place of its text, a place that nothing has filled, a value that is none, or a sign that stands twice. */
const RAW_TEXT = /^[a-z][a-zA-Z]*_\w+$|^[a-z]{2,}\d{3,}$|\{\d\}|\bundefined\b|\bNaN\b|\[object |%%|\+\+/

/** Each player has a test file, since a file runs in one thread and the walks are the longest tests of all. */
export const walkTest = (player: PlayerKind): void =>
  test(`every button of the ${player} player leads somewhere`, async () => {
    const { faults, panels } = await walkAll(player)
    console.log(`Not reached: ${builtPanels.filter(name => !panels.has(name)).join(' ')}`)
    expect(faults.join('\n')).toBe('')
  })

/** Taps every button that the player can reach, on the island and on the world map. */
async function walkAll(player: PlayerKind): Promise<{ faults: string[]; panels: Set<string> }> {
  // He has a back key.
  const game = await play({ player, system: 'android' })
  /** The taps that first led to each fault. */
  const found = new Map<string, string>()
  const note = (fault: string) => found.has(fault) || found.set(fault, walker.trail.slice(-6).join('\n    '))
  game.server.report = error => note(`server: ${(error as Error).stack?.slice(0, 300)}`)
  // The rich player owns most, and is in an alliance.
  const wiretap = player === 'rich' ? new Wiretap(game) : undefined
  const leaver = player === 'rich' ? new Leaver(game) : undefined
  const walker: Walker = new Walker(game, () => void faultsOn(game).map(note))
  try {
    await visitAll(game, walker)
  } catch (error) {
    note(`${(error as Error).stack?.slice(0, 500)}`)
  }
  for (const [path, trail] of walker.dead)
    if (!QUIET.some(([end]) => end.test(path))) found.set(`nothing answers a tap on ${path}`, trail)
  for (const path of walker.silent) found.set(`no sound answers a tap on ${path}`, '')
  const faults = [...found].map(([fault, trail]) => `${fault}\n    ${trail}`)
  return { faults: [...faults, ...(wiretap?.faults ?? []), ...(leaver?.faults ?? [])], panels: walker.panels }
}

export async function visitAll(game: Game, walker: Walker): Promise<void> {
  await game.wait(2)
  await walker.walk()
  await visitActivities(game, walker)
  await visitBuildings(game, walker)
  await visitTiles(game, walker)
}

function faultsOn(game: Game): string[] {
  const texts = game.screenTexts()
  return [
    ...game.errors,
    ...[...game.client.engine.assets.missingPictures].map(path => `no picture "${path}"`),
    ...texts.filter(text => RAW_TEXT.test(text)).map(text => `raw text "${text}"`),
  ]
}

/** From the world map, or from a friend's island. */
async function goHome(game: Game) {
  const way = ['btn_Home', 'BtnHome'].find(name => game.client.screen.find(name))
  if (way) game.tap(way)
  await game.wait(3)
}

/** Most tabs of the hub lie out of sight, beyond the end of their strip. */
async function visitActivities(game: Game, walker: Walker) {
  await goHome(game)
  if (!game.sees('activityBtnNode')) return
  await game.press('activityBtnNode')
  for (const id of tabIds(game)) {
    await goHome(game)
    await openActivity(game, id)
    await walker.walk()
  }
}

/** One building of each family. */
async function visitBuildings(game: Game, walker: Walker) {
  const groups = new Set(game.client.DATA.UserData.Buildings.map(({ Data }) => Data.group))
  for (const group of groups) {
    await goHome(game)
    const map = game.client.service('ui').HomeMap as any
    const item = map?.getBuildingItemByBuildingGroup(group)
    if (!item) continue
    await tapItem(game, item)
    await walker.walk()
  }
}

/** One tile of each kind that is near the own city. */
async function visitTiles(game: Game, walker: Walker) {
  const onMap = async () => {
    if (game.client.screen.find('BtnHome')) await goHome(game)
    if (game.client.screen.find('BtnWorld')) await enterWorld(game)
  }
  const { Level, OpenWorldLevel = 0 } = game.client.DATA.UserData
  if (Level < OpenWorldLevel) return
  await onMap()
  const tiles = [...game.client.service('worldMapModel').entities.values()]
  await walker.walk()
  for (const { tileX: x, tileY: y } of new Map(tiles.map(tile => [tile.type, tile])).values()) {
    await onMap()
    await tapTile(game, { x, y })
    await walker.walk()
  }
}
