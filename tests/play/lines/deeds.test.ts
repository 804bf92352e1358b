/*
 * Plays each listed request under three faults in turn: a refusal, a lost request and a lost
 * answer. A way prepares the screen up to the last tap and names its target; tapUnder then counts
 * how often the server's handler finishes and gathers the tips that the client shows. One game
 * serves a whole list, so each run starts from what the runs before it left, and a way has to work
 * three times in a row. The order within a list matters where a deed uses what an earlier one
 * made.
 */
import { expect, test } from 'vitest'
import type { Faults } from '#/server/core/Faults'
import { type Game, play } from '#/tests/play'
import { ChangeNameType } from '@/core/const/profile'
import { MarchType, WorldMapEntityType } from '@/core/world'
import type { RequestName } from '@/net/ids'
import { place } from '../battle/fighting'
import { enterWorld, search, tapTile } from '../world/travelling'

/** Leads the player to where one more tap does the deed, and names what he taps. */
type Way = (game: Game) => Promise<string>

const AT_HOME: [RequestName, Way][] = [
  [
    'BuyEnergry',
    async game => {
      game.onServer.gainEnergy(game.player, -100)
      game.client.service('ui').OpenUI('BuyEnergyPanel')
      await game.wait(1)
      return 'BuyEnergyPanel/buy'
    },
  ],
  [
    'CHANGE_NICK_NAME',
    async game => {
      game.client.service('ui').OpenUI('ChangeNamePanel', ChangeNameType.NICKNAME)
      await game.wait(1)
      // The end of the server's time keeps the names of the three runs apart: a time that ends in
      // 123 gives "Anna 123".
      game.type('ChangeNamePanel/input', `Anna ${game.client.DATA.ServerTime % 1000}`)
      return 'ChangeNamePanel/sure'
    },
  ],
  [
    'ShakeMoneyTreeData',
    async game => {
      game.client.service('ui').OpenUI('CoinTreePanel')
      await game.wait(1)
      return 'prefabCoinTree/shake'
    },
  ],
  [
    'DELETE_ARMY',
    async game => {
      const map = game.client.service('ui').HomeMap!
      map.DeleteArmy(map.ArmyItems[0]!)
      await game.wait(1)
      return 'ConfirmPanel/button_yes'
    },
  ],
  [
    'ALLIANCE_CHANGE_INFO',
    async game => {
      game.client.service('ui').OpenUI('AllianceChangeInfoPopup')
      await game.wait(1)
      game.type('nameBox', `Tins${game.client.DATA.ServerTime % 1000}`)
      return 'submit'
    },
  ],
  [
    'ALLIANCE_CREATE',
    async game => {
      const { alliance } = game.onServer.allianceOf(game.player)
      // The deed before needs an alliance and a successful run of this one leaves a new one, so
      // whatever is there goes first. The push tells the client, which shows the tab for creating
      // one afterwards.
      if (alliance) game.onServer.dissolveAlliance(alliance)
      game.push('PUSH_ALLIANCE_KICKED', {})
      await game.wait(1)
      game.client.service('ui').CloseAllUI()
      await game.press('allianceBtn', 'createTab')
      game.type('nameBox', `Lamps${game.client.DATA.ServerTime % 1000}`)
      game.type('tagBox', 'LAN')
      return 'submit'
    },
  ],
]

const ON_THE_MAP: [RequestName, Way][] = [
  [
    'PostChatMsg',
    async game => {
      await search(game, 'monsters')
      return 'WorldUIEnemy/share'
    },
  ],
  [
    'MARCH_WORLD_POINT',
    async game => {
      await search(game, 'monsters')
      await game.press('WorldUIEnemy/attack')
      await chooseUnit(game)
      return 'fight'
    },
  ],
  [
    'RECALL_MARCH',
    async game => {
      await sendFar(game)
      await game.press('marchCell')
      return 'Recall'
    },
  ],
  [
    'ALLIANCE_Assembly_Create',
    async game => {
      const { findBoss, worldOf } = game.onServer
      await tapTile(game, findBoss(worldOf(game.server), game.player, 1)!)
      await game.press('WorldAssemblyEnemy/attack')
      await chooseUnit(game)
      return 'fight'
    },
  ],
  [
    'ALLIANCE_Assembly_Cancel',
    async game => {
      const { AllianceAssemlbyDatas: rallies, StrUid } = game.client.DATA.UserData
      // Takes a rally that the deed above has left. Creating is refused once and done twice, which
      // makes two rallies; cancelling is also refused once and done twice, which uses up both.
      // Without the runs above, find would have nothing to return.
      game.client
        .service('ui')
        .OpenUI('AllianceAssemlbyDetailPanel', rallies.find(({ leaderUid }) => String(leaderUid) === StrUid)!)
      await game.wait(1)
      return 'action'
    },
  ],
  [
    'ALLIANCE_Assembly_Join',
    async game => {
      callToArms(game)
      await game.wait(1)
      // Every run calls a rally of its own, and the last in the list is taken for the one just
      // called.
      const rally = game.client.DATA.UserData.AllianceAssemlbyDatas.at(-1)!
      game.client.service('ui').OpenUI('AllianceAssemlbyDetailPanel', rally)
      await game.wait(1)
      await game.press('Join rally')
      await chooseUnit(game)
      return 'fight'
    },
  ],
]

async function chooseUnit(game: Game): Promise<void> {
  const unit = game.client.DATA.UserData.Armys.find(one => one.CanBattle)!
  await place(game, Number(unit.ArmyId))
}

/** An ally starts another rally, which waits five minutes for others. */
function callToArms({ server, player, onServer }: Game): void {
  const { allianceOf, dissolveAlliance, findBoss, freeUnitsOf, joinAlliance, ownAlliance, worldOf } = onServer
  const ally = server.player('rich:ben')
  const alliance = ownAlliance(player)
  // From the second run on the ally is a member already, and nothing is dissolved or joined again.
  if (allianceOf(ally).alliance !== alliance) {
    dissolveAlliance(ownAlliance(ally))
    joinAlliance(alliance, ally)
  }
  const { x, y } = findBoss(worldOf(server), ally, 1)!
  const armyList = [{ pos: 1, armyId: freeUnitsOf(ally)[0]!.armyId, armyNum: 1 }]
  const params = { marchType: 0, armyList, heroList: [], x, y, time: 300 }
  // The handler is called directly, as if the ally had asked, so neither the player's line nor a
  // planned fault touches this request.
  server.answers.get('ALLIANCE_Assembly_Create')!({ player: ally, params, server, push: ally.push })
}

/** A march that is still on its way when its recall has been lost and repeated. */
async function sendFar(game: Game): Promise<void> {
  const { client } = game
  const { WorldCoord: home, Armys } = client.DATA.UserData
  // Sorted by falling distance, so the first is the farthest: from a home at 10, 10 a monster at
  // 13, 14 is 5 away and comes before one at 10, 12, which is 2 away.
  const [farthest] = [...client.service('worldMapModel').entities.values()]
    .filter(({ type }) => type === WorldMapEntityType.Monster)
    .map(tile => ({ ...tile, away: Math.hypot(tile.tileX - home.x, tile.tileY - home.y) }))
    .sort((a, b) => b.away - a.away)
  const { tileX: x, tileY: y } = farthest!
  const armyList = [{ pos: 1, armyId: Armys.find(one => one.CanBattle)!.ArmyId, armyNum: 1 }]
  client.service('worldMarches').worldMapMarch(MarchType.ATTACK_MONSTER, { x, y }, armyList, undefined, [])
  await game.wait(1)
}

/** Taps under a fault. Tells how often the server did the deed, and what the player read. */
async function tapUnder(game: Game, name: RequestName, way: Way, plan: (faults: Faults) => void) {
  // The way comes before the counting and the fault, so that requests which it sends itself are
  // neither counted nor hit.
  const target = await way(game)
  const { answers, faults } = game.server
  const [ui, answer] = [game.client.service('ui'), answers.get(name)!]
  let done = 0
  const tips: string[] = []
  const { ShowTips } = ui
  ui.ShowTips = text => void tips.push(text)
  // Counts after the real handler has returned, so a call that throws is not a deed done.
  answers.set(name, call => {
    const reply = answer(call)
    done++
    return reply
  })
  plan(faults)
  game.tap(target)
  await game.wait(0.5)
  // He may be asked whether he is sure.
  if (game.client.screen.find('ConfirmPanel')) game.tap('ConfirmPanel/button_yes')
  // Long enough for the client to find its line lost and repeat the request. Only then is the real
  // handler put back, or a late repetition would escape the count.
  await game.wait(13)
  answers.set(name, answer)
  ui.ShowTips = ShowTips
  ui.CloseAllUI()
  await game.wait(0.5)
  return { done, tips }
}

test.each([
  ['at home', AT_HOME, async () => {}],
  ['on the map', ON_THE_MAP, enterWorld],
] as const)('deeds %s outlast a lost line, exactly once, and a refusal has words', async (_, deeds, go) => {
  const game = await play({ player: 'rich' })
  await go(game)
  const faults: string[] = []
  for (const [name, way] of deeds) {
    // The fault replies by itself with a failing status and never calls the real handler, so done
    // stays 0 unless the client asks again.
    const refused = await tapUnder(game, name, way, one =>
      one.plan(name, (session, { c, o }) => session.send({ c, o, s: 1, d: '' })),
    )
    if (refused.done > 0 || refused.tips.length === 0) faults.push(`${name} is refused without a word`)
    for (const fault of ['loseRequest', 'loseAnswer'] as const) {
      // A count of 0 means that the request was never repeated with success, and 2 that the
      // repetition was carried out as a second deed.
      const { done } = await tapUnder(game, name, way, one => one[fault](name))
      if (done !== 1) faults.push(`${name} is done ${done} times after ${fault}`)
    }
  }
  expect([...faults, ...game.errors]).toEqual([])
})
