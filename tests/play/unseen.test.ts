/*
 * Checks that a request sent while the player's line is down does nothing if something he couldn't
 * see has changed before the line is back. Each entry of `cases` prepares a game and returns the
 * request, `tap`, and a `change`. The test at the end tries the request, sends it offline, applies
 * the change, tries it again and lets the line return. The reply must be a refusal, although the
 * same request would still be accepted if it were made afresh.
 */
import { expect, test } from 'vitest'
import alliance_science from '#/content/tables/alliance/alliance_science'
import { ITEM } from '#/content/tables/goods/ids'
import science from '#/content/tables/science/science'
import type { Player } from '#/server/core/Player'
import { type Game, play } from '#/tests/play'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { OrderQueueType } from '@/core/const/orderQueues'
import { MarchType, WorldMapEntityType } from '@/core/world'
import { ORE_EXCHANGE } from '@/data/alliance'
import type { Reply } from '@/net'
import { RequestId, type RequestName } from '@/net/ids'

type Deed = [name: RequestName, params: object]
interface Case {
  tap: Deed
  /** Happens after the tap, before his line is back. */
  change: () => unknown
}

/**
 * Calls the server's answer function itself, so a change takes effect even while `game.online` is
 * false.
 */
function act(player: Player, [name, params]: Deed): any {
  const { server, push } = player
  return server.answers.get(name)!({ player, params: params as never, server, push })
}

/** A friend of the same alliance. */
function ally({ server, onServer, player }: Game): Player {
  // The friend comes with an alliance of his own, which has to go before he joins the player's.
  const friend = server.player('rich:ally')
  onServer.dissolveAlliance(onServer.ownAlliance(friend))
  onServer.joinAlliance(onServer.ownAlliance(player), friend)
  return friend
}

/** One unit marches there. */
function march(
  { onServer }: Game,
  player: Player,
  marchType: MarchType,
  { x, y }: { x: number; y: number },
): Deed {
  // One unit has to be free: `unit!` throws on `armyId` if none is left.
  const [unit] = onServer.freeUnitsOf(player)
  return [
    'MARCH_WORLD_POINT',
    { marchType, x, y, armyList: [{ pos: 1, armyId: unit!.armyId, armyNum: 1 }], heroList: [] },
  ]
}

/**
 * 9999 is far more than the test ever waits, so the shield can't run out by itself.
 */
const raiseShield = ({ onServer, player, client }: Game) =>
  Object.assign(onServer.cityOf(player), { shieldTime: client.DATA.ServerTime + 9999 })

function mineTaken(game: Game): Case {
  const world = game.onServer.worldOf(game.server)
  // The box keeps the place of the city but is 15 by 15. The same box is unfolded and then
  // searched, so the mine lies near the city.
  const box = { ...game.onServer.cityOf(game.player).place!, width: 15, height: 15 }
  world.unfold(box)
  const mine: any = world.tiles.within(box).find(({ type }) => type === WorldMapEntityType.Resource)!
  return {
    tap: march(game, game.player, MarchType.GATHER_RESOURCE, mine),
    change() {
      mine.gatherer = { owner: game.server.player('rich:stranger') }
      world.tiles.put(mine)
    },
  }
}

const cases: Record<string, (game: Game) => Case> = {
  'a mine that somebody has taken would cost a fight': mineTaken,
  'it would cost his shield'(game) {
    raiseShield(game)
    return mineTaken(game)
  },
  'so would his own site, which is contested again'(game) {
    const sites = game.onServer.sitesOf(game.server)
    raiseShield(game)
    const site = sites.all.find(({ holder }) => holder?.leader === game.player)!
    // The tap needs a site at peace, so a contest that is already running is ended first. `change`
    // then ends the peaceful phase, and the contest is back.
    if (site.isContested) sites.endPhase()
    return { tap: march(game, game.player, MarchType.WORLD_SITE, site), change: () => sites.endPhase() }
  },
  'the king’s discount on research has ended'(game) {
    const { buffs } = game.onServer.kingdomOf(game.server)
    game.onServer.earn(game.player, { gold: 1e6, coin: 1e9 })
    // The buff stands before a science is chosen below, so the tap is one that passes with the
    // discount. `change` takes the same buff away.
    buffs.set(3, { beginTime: 0, endTime: 0 })
    game.onServer.tellChanges(game.player)
    // One request per science. `attempt` returns nothing for a request that would pass, so `find`
    // takes the first science that he can raise now.
    const deeds = science.rows.map(({ id }): Deed => ['Science_LevelUp', { scienceId: id, gold: 1e6 }])
    return {
      tap: deeds.find(([name, params]) => !game.onServer.attempt(game.player, name, params))!,
      change() {
        buffs.delete(3)
        game.onServer.tellChanges(game.player)
      },
    }
  },
  'experience is dearer at his new level'(game) {
    return {
      tap: ['GoldBuyItem', { shopId: 14, amount: 1 }],
      change: () => game.onServer.gainExperience(game.player, 10 ** 12),
    }
  },
  'a member asks for help again'(game) {
    const asker = ally(game)
    act(asker, ['ALLIANCE_HELP_APPLY', { type: 0, qid: 0 }])
    return {
      tap: ['ALLIANCE_HELP_MEMBER', { type: 0, qid: 0, helpedUid: asker.uid }],
      change() {
        // The old request is cleared so that the same call can make a new one. Type, qid and asker
        // are equal in both, so the waiting tap fits the second as well as the first.
        game.onServer.helpOf(asker).request = null
        act(asker, ['ALLIANCE_HELP_APPLY', { type: 0, qid: 0 }])
      },
    }
  },
  'a member wants another ore'(game) {
    const asker = ally(game)
    const type = ORE_EXCHANGE
    // `kind` counts from `ITEM.ore`. The asker always offers ore 3: `ask(1)` offers one `ITEM.ore
    // + 3` for one `ITEM.ore + 1`.
    const ask = (kind: number) => {
      game.onServer.store(asker, 'items', ITEM.ore + 3, 1)
      const [items, goalItems] = [3, kind].map(one => [{ itemId: ITEM.ore + one, itemCount: 1 }])
      act(asker, ['RequestAllianceExchangeHandler', { type, items, goalItems }])
    }
    // He holds five of both wanted ores, so a lack of ore can't be the reason for the refusal.
    for (const kind of [0, 1]) game.onServer.store(game.player, 'items', ITEM.ore + kind, 5)
    ask(0)
    return {
      tap: ['HelpAllianceExchangeHandler', { requestUid: asker.uid, type }],
      change() {
        act(asker, ['CancelAllianceExchangeHandler', { type }])
        ask(1)
      },
    }
  },
  'the gold would finish the science’s next level'(game) {
    const alliance = game.onServer.ownAlliance(game.player)
    const science = [...game.onServer.allianceSciencesOf(alliance).values()][0]!
    const start = () => {
      // The science gets just the experience that its present level asks for. `lv` is read on each
      // call, so the second start uses the row of the level reached by then.
      science.exp = alliance_science.row(science.sid + science.lv).lvup_exp
      act(game.player, ['ALLIANCE_UPLEVEL_SCIENCE', { scienceId: science.sid }])
    }
    start()
    const tap: Deed = ['ALLIANCE_UPLEVEL_DONE', { scienceId: science.sid }]
    return {
      tap,
      change() {
        // Does what the waiting request was meant to do, then starts the next level. If the
        // waiting one still ran, it would pay for a level that he never saw begin.
        act(game.player, tap)
        start()
      },
    }
  },
  'another unit is in the hospital’s beds'({ player, onServer }) {
    const [first, second] = onServer.wardsOf(player).filter(({ orderId }) => Number(orderId) > 0)
    const heal = (ward: typeof first) => act(player, ['ARMY_HEAL', { id: ward!.id }])
    // Only the first ward is healed before the tap. The tap names the type of the queue and no
    // ward, so it would finish the second just as well.
    heal(first)
    return {
      tap: ['ORDER_QUEUE_ALL_DONE', { type: OrderQueueType.Hospital }],
      change: () => heal(second),
    }
  },
  'another piece of equipment lies on the workbench'({ player, onServer }) {
    const tap: Deed = ['ORDER_QUEUE_SPEED_UP', { id: onServer.workbenchOf(player).id, useGold: 1 }]
    const start = () => {
      // Read on each start: if the piece has the id 100, the first start asks for 101, and once it
      // is 101 the next asks for 102.
      const { armyType, pos, itemId } = onServer.equipmentOf(player)[0]!
      act(player, ['LEVEL_UP_INIT_ARMY_EQUIP', { armyType, pos, itemId: itemId + 1 }])
    }
    start()
    return {
      tap,
      change() {
        act(player, tap)
        start()
      },
    }
  },
  'an invitation leads to another fortress'(game) {
    const { onServer, player } = game
    const host = ally(game)
    // The player hands over the lead, so that the friend can invite him and `ownAlliance(host)`
    // gives the alliance they share.
    act(player, ['ALLIANCE_CHANGE_LEADER', { targetUid: host.uid }])
    const fortresses = onServer.fortressesOf(onServer.ownAlliance(host))
    const invite = (place: number) =>
      act(host, ['ALLIANCE_MOVE_INVITE', { uid: player.uid, buildId: fortresses.at(place)!.id }])
    // `at(0)` is the first fortress and `at(-1)` the last, so the case needs an alliance with at
    // least two. The tap itself names no fortress.
    invite(0)
    return { tap: ['ALLIANCE_MOVE_ACCEPT', { type: 3 }], change: () => invite(-1) }
  },
  'his army has turned home'(game) {
    const { onServer, player, server } = game
    const site = onServer.sitesOf(server).all.find(one => one.holder?.leader === player)!
    // The march sets out for real, because the tap needs the id that the server gives it. The
    // recall keeps that id, so the speed-up still has a march to act on.
    const { marchId } = act(player, march(game, player, MarchType.WORLD_SITE, site))
    return {
      tap: ['MARCH_SPEED_UP', { marchId, itemId: ITEM.marchSpeedup }],
      change: () => act(player, ['RECALL_MARCH', { marchId }]),
    }
  },
  'a fortress takes more coins at his new level'(game) {
    const { onServer, player } = game
    const fortress: any = onServer.fortressesOf(onServer.ownAlliance(player))[0]!
    Object.assign(fortress, {
      state: AllianceTerritoryBuildStatus.Building,
      work: { value: 0, since: 0, speed: 0 },
    })
    return {
      tap: ['ALLIANCE_BUILDING_DONATE', { id: fortress.id, type: 1 }],
      change: () => onServer.gainExperience(player, 10 ** 12),
    }
  },
}

// Each entry is a pair: its name fills `%s`, and its function arrives as `begin`.
test.each(Object.entries(cases))(
  'without a line he can’t know that %s: nothing happens',
  async (_, begin) => {
    const game = await play({ player: 'rich' })
    const { tap, change } = begin(game)
    const [name, params] = tap
    const attempt = () => game.onServer.attempt(game.player, name, params)
    await game.wait(2)
    // Nothing returned means no objection. Without this check a request that was wrong from the
    // start would be refused too, and the case would prove nothing.
    expect(attempt()).toBeUndefined()
    game.online = false
    // Stays empty until the reply is copied into it, so a reply that never comes fails the check
    // at the end.
    const end: Partial<Reply> = {}
    game.client.NET.send(RequestId[name] as typeof RequestId.LOGIN, params as never, reply =>
      Object.assign(end, reply),
    )
    await game.wait(2)
    change()
    // Whoever sees it may still do it.
    expect(attempt()).toBeUndefined()
    // Taken after the change, because some changes spend gold themselves, such as the one that
    // finishes a science. From here on, gold and items must stay as they are.
    const { resource, items } = game.server.stateOf(game.player)
    game.online = true
    await game.wait(30)
    expect(end).toMatchObject({ status: 3, text: 'changed_meanwhile' })
    expect(game.server.stateOf(game.player)).toMatchObject({ items, resource: { gold: resource.gold } })
  },
)
