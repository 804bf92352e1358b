/*
 * Sends the player's armies across the world map and looks after his mine, his energy and his
 * alliance. A march begins with the army and strength that `formation` gives; a search then
 * answers with a point, and the march goes there with both spread into one request. Nothing is
 * hunted until `comeOut` has given him a place on the map. What `research` notes in `me.wanted`
 * decides which monsters `hunt` looks for. The functions that answer with a boolean say whether
 * something was really done, which the caller's loops rely on to move on or to stop.
 */
import { SIZES } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import { monsterId, RALLY_BOSS } from '#/content/tables/world/groups'
import pve_monster from '#/content/tables/world/pve_monster'
import { RESOURCES } from '#/content/tables/world/resource'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { MarchType } from '@/core/const/world'
import { formation, strengthOf } from './army'
import { ownsWorking } from './island'
import type { Regular } from './Regular'

const WORLD_FROM = 5
const ALLIANCE_FROM = 6
const PIRATES_FROM = 10
const RALLY_HALL = firstOf(BuildingGroup.RALLY_HALL)
const MINE = firstOf(BuildingGroup.MINE)
/** Monsters that he meets, against his own level. */
const OFFSETS = [1, 0, -2, -4, -6]
/** He attacks what is this much weaker than his army. */
const SAFETY = 1.15
/** Seconds for which a rally gathers, as the leader chooses them. */
const GATHERING = 60
/**
 * With less gold than this he buys no refill of energy.
 */
const RESERVE = 300
/** The energy of donations. */
const DONATIONS = 4

/** Settles down, and joins an alliance. */
export async function comeOut(me: Regular): Promise<void> {
  const { player, onServer } = me.game
  if (me.level >= WORLD_FROM && !onServer.cityOf(player).place)
    await me.ask('CHOOSE_WORLD_AREA', { province: 1 })
  if (me.level < ALLIANCE_FROM || onServer.allianceOf(player).alliance) return
  const { list = [] } = (await me.ask('ALLIANCE_GET_RECOMMEND_LIST')) ?? {}
  // Prefers an alliance whose level he meets and whose `provinceLimit` is negative, else takes the
  // first on the list. From an empty list he gets nothing and applies nowhere.
  const open = list.find(({ basic }) => basic.levelLimit <= me.level && basic.provinceLimit < 0) ?? list[0]
  if (open) await me.ask('ALLIANCE_APPLY', { allianceId: open.aid })
}

/** Drinks what he has, and buys the day's first cheap refill. */
async function drink(me: Regular): Promise<boolean> {
  // The largest size that he owns decides the result: if that request fails, neither a smaller one
  // nor gold is tried.
  for (const size of [2, 1, 0]) {
    const itemid = SIZES.energy + size
    if (me.countOf(itemid) > 0) return (await me.ask('ITEM_USE', { itemid, amount: 1 })) !== undefined
  }
  if (me.gold < RESERVE) return false
  return (await me.ask('BuyEnergry')) !== undefined
}

/** The kind of monster that drops what his research lacks, else a chance one. */
function prey(me: Regular): number {
  // A Map keeps the order of insertion, so the item that was noted first is hunted first.
  const [wanted] = [...me.wanted.keys()]
  if (wanted) return item.row(wanted).obtain_id
  // From `PIRATES_FROM` on the group changes each minute between 1, 2 and 3: at 120 seconds, 2 % 3
  // + 1 makes 3.
  return me.level < PIRATES_FROM ? 1 : 1 + (Math.floor(me.now / 60) % 3)
}

/** Sends his best against the strongest monster that they beat. */
export async function hunt(me: Regular): Promise<boolean> {
  const { player, onServer } = me.game
  if (!onServer.cityOf(player).place) return false
  if (me.marches >= me.mostMarches) return false
  if (me.energy < 5 && !(await drink(me))) return me.has('energy', false)
  const { march, strength } = formation(me)
  const group = prey(me)
  // The offsets fall, so the first match is the strongest. At level 3 he tries 4, 3 and then 1.
  // Levels without a row are passed over. Against a strength of 1000 he needs more than 1150.
  const level = OFFSETS.map(offset => Math.max(1, me.level + offset)).find(one => {
    const row = pve_monster.find(monsterId(group, one))
    return row && strength > SAFETY * strengthOf(row.enemy_config)
  })
  if (!me.has('army', level !== undefined)) return false
  const found = await me.ask('WORLD_SEARCH_MONSTER', {
    minLevel: level!,
    maxLevel: level!,
    groupType: group,
    pointType: 1,
  })
  if (!found?.point) return false
  const sent = await me.ask('MARCH_WORLD_POINT', {
    marchType: MarchType.ATTACK_MONSTER,
    ...found.point,
    ...march,
  })
  return sent !== undefined
}

/** Leads his allies against a boss. */
export async function rally(me: Regular): Promise<boolean> {
  const { player, onServer } = me.game
  if (me.level < 10 || !ownsWorking(me, RALLY_HALL) || !onServer.allianceOf(player).alliance) return false
  // He leads only while no army of his is out.
  if (me.marches > 0 || me.energy < 10 || onServer.searchesToday(player).left < 1) return false
  const { march, strength } = formation(me)
  const found = await me.ask('WORLD_SEARCH_RALLYBOSS')
  if (!found?.point) return false
  // The level is read from the tile at the point, as it is needed to find the boss's row and so
  // its strength.
  const boss = onServer.worldOf(me.game.server).tiles.at(found.point) as unknown as { level: number }
  const enemies = pve_monster.row(monsterId(RALLY_BOSS, boss.level)).enemy_config
  // He may be weaker than the boss: 700 is enough against 1000, since 1.5 * 700 is 1050.
  if (!me.has('army', 1.5 * strength > strengthOf(enemies))) return false
  const started = await me.ask('ALLIANCE_Assembly_Create', {
    marchType: MarchType.ALLIANCE_RALLY_BATTLE,
    time: GATHERING,
    ...found.point,
    ...march,
  })
  return started !== undefined
}

/** An army that has nothing else to do fetches ore. */
export async function gather(me: Regular): Promise<boolean> {
  if (me.level < WORLD_FROM || me.marches >= me.mostMarches) return false
  const { march } = formation(me, [])
  if (march.armyList.length === 0) return false
  // The resource changes each hour, in turns through the whole table.
  const { kind } = RESOURCES[Math.floor(me.now / 3600) % RESOURCES.length]!
  const found = await me.ask('WORLD_SEARCH_MONSTER', {
    minLevel: 1,
    maxLevel: 5,
    groupType: 100 * kind + 1,
    pointType: 2,
  })
  if (!found?.point) return false
  const sent = await me.ask('MARCH_WORLD_POINT', {
    marchType: MarchType.GATHER_RESOURCE,
    ...found.point,
    ...march,
  })
  return sent !== undefined
}

export async function mine(me: Regular): Promise<void> {
  if (!ownsWorking(me, MINE)) return
  const run = me.state.mineOf(me.game.player)
  if (run.rewards.length > 0) await me.ask('AWARD_MINE')
  // A run that hasn't ended yet is left alone.
  if (run.endTime < me.now) await me.ask('START_MINE')
}

/** Coins for the alliance's research, as often as they count in full. */
export async function donate(me: Regular): Promise<void> {
  const { player, onServer } = me.game
  if (!onServer.allianceOf(player).alliance) return
  // Each science gets up to 20 donations. The `break` leaves only the inner loop, so after a
  // refusal he goes on with the next science; once the energy is used up, the rest end at their
  // first check.
  const { scs = [] } = (await me.ask('ALLIANCE_GET_SCIENCE')) ?? {}
  for (const { sid } of scs)
    for (let given = 0; given < 20; given++)
      if (
        onServer.energyNow(player, DONATIONS).point < 1 ||
        !(await me.ask('ALLIANCE_DOANTE_SCIENCE', { scienceId: sid, type: 1 }))
      )
        break
}
