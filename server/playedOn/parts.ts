// What a player owns, part by part: how it is written down, and how another player comes to own the same. What runs, and
// what counts for a day or an event, begins anew.
import science from '#/content/tables/science/science'
import type { Mail } from '#/protocol/mail'
import { GameDefine } from '@/core/const'
import { ArmyState } from '@/data/home'
import { endSignIn } from '../activities/signIn'
import { allianceOf } from '../alliance/Alliance'
import { livesSince } from '../alliance/living'
import { join } from '../alliance/membership'
import { allAlliances } from '../alliance/readyMade'
import { newcomerGiftOf } from '../allianceHelp/feature'
import { bagOf } from '../bag/bag'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { equipmentOf } from '../equipment/equipment'
import { heroesOf } from '../heroes/heroes'
import { makesCoins } from '../home/harvest'
import { islandOf } from '../home/islands'
import {
  addLook,
  DEFAULT_LOOK,
  dress,
  endOf,
  LOOK_KINDS,
  ownedLooks,
  PERMANENT,
  wornLook,
} from '../looks/wardrobe'
import { mailsOf, nextId } from '../mail/mails'
import { reportsOf } from '../mail/reports'
import { meansOf } from '../player/means'
import { progressOf } from '../player/progress'
import { type Progress, questsOf, tasksOf } from '../quests/quests'
import { sciencesOf } from '../science/sciences'
import { vipOf } from '../vip/standing'
import { cityOf } from '../world/cities/City'
import { settle } from '../world/cities/settling'
import { worldOf } from '../world/World'
import { victoriesOf } from '../world/wilds/victories'

/** The newest letters are kept, and the newest reports of battles, which are long. */
const LETTERS = 30
const BATTLES = 3
/** Stands in a kept report for the player's own number, with which his units' numbers begin, too. */
const UID = 'UID'

/**
 * `keep` must return what survives JSON, since the days are kept in such files; Maps are therefore
 * spread into arrays. `restore` writes into a player who already has a newcomer's state.
 */
interface Part<Kept> {
  keep(player: Player): Kept
  restore(player: Player, kept: Kept): void
}
/** Ties the types of the two functions together. */
const part = <Kept>(both: Part<Kept>) => both

/**
 * Overwrites equal keys and leaves the others, so a part that must not mix with the newcomer's own
 * entries has to clear the map first.
 */
const fill = <Key, Value>(map: Map<Key, Value>, entries: Iterable<readonly [Key, Value]>) => {
  for (const [key, value] of entries) map.set(key, value)
}

/**
 * Quests without progress are left out.
 */
const begunOf = (quests: Map<number, Progress>) =>
  [...quests].filter(([, { num }]) => num > 0).map(([id, { num, state }]) => [id, num, state] as const)
/**
 * Only quests that the map already has are resumed; a kept id that is missing there is skipped.
 * Each gets a new object, so the kept data is not shared.
 */
const resume = (quests: Map<number, Progress>, begun: ReturnType<typeof begunOf>) => {
  for (const [id, num, state] of begun) if (quests.has(id)) quests.set(id, { num, state })
}

const reportOf = (player: Player, { reportId }: Mail) => reportsOf(player).get(String(reportId))

/**
 * `furnish` restores the parts in the order in which they stand here, and finds each one's data by
 * its name. Moving a part changes what the later ones build on, and renaming one loses its data in
 * the files already written.
 */
export const PARTS = {
  progress: part({
    keep(player) {
      const { level, exp, since } = progressOf(player)
      // An age instead of a moment, so that it holds whenever it is restored. Begun at 1000 and
      // kept at 6000, it is 5000; restored at 20000, the player began at 15000.
      return { level, exp, age: seconds() - since }
    },
    restore(player, { level, exp, age }) {
      const tutorial = GameDefine.GuideState.End
      const since = seconds() - age
      Object.assign(progressOf(player), { level, exp, tutorial, since })
      // The server's alliances get the same beginning as the player. The steps after it close what
      // greets a newcomer.
      livesSince(player.server, since)
      newcomerGiftOf(player).isTaken = true
      endSignIn(player)
    },
  }),
  resources: part({
    keep: player => meansOf(player).resources,
    restore: (player, resources) => void Object.assign(meansOf(player).resources, resources),
  }),
  vip: part({
    keep: player => vipOf(player).points,
    restore: (player, points) => void Object.assign(vipOf(player), { points }),
  }),
  sciences: part({
    keep: player => [...sciencesOf(player).values()],
    // The id alone is kept; its group, the key of the map, comes from the table.
    restore: (player, ids) =>
      fill(
        sciencesOf(player),
        ids.map(id => [science.row(id).group_id, id]),
      ),
  }),
  heroes: part({
    keep: player => [...heroesOf(player).heroes.values()].map(hero => ({ ...hero, state: 0 })),
    // Cloned because the kept days are loaded once, and each account that begins with the same day
    // reads the same objects.
    restore: (player, heroes) =>
      fill(
        heroesOf(player).heroes,
        heroes.map(hero => [hero.id, structuredClone(hero)]),
      ),
  }),
  heroSkins: part({
    keep: player => [...heroesOf(player).skins.values()],
    restore: (player, skins) =>
      fill(
        heroesOf(player).skins,
        skins.map(skin => [skin.skinId, { ...skin }]),
      ),
  }),
  equipment: part({
    keep: player => equipmentOf(player),
    // Empties and refills the same array, as there is only the getter to reach it by.
    restore: (player, slots) => void equipmentOf(player).splice(0, Infinity, ...structuredClone(slots)),
  }),
  /** Those that he has for good, and which he wears. */
  looks: part({
    keep: player =>
      LOOK_KINDS.map(kind => {
        const owned = ownedLooks(player, kind).filter(id => endOf(player, kind, id) === PERMANENT)
        // Somebody who wears a look that runs out is kept in the default one, because `owned`
        // holds permanent looks only.
        return { kind, owned, worn: owned.find(id => id === wornLook(player, kind)) ?? DEFAULT_LOOK }
      }),
    restore(player, looks) {
      for (const { kind, owned, worn } of looks) {
        for (const id of owned) addLook(player, kind, id)
        dress(player, kind, worn)
      }
    },
  }),
  bag: part({
    keep(player) {
      const { items, buildings, units } = bagOf(player)
      return [[...items], [...buildings], [...units]] as const
    },
    restore(player, [items, buildings, units]) {
      const bag = bagOf(player)
      // Only the items are cleared first; kept buildings and units are laid over what the bag
      // already holds.
      bag.items.clear()
      fill(bag.items, items)
      fill(bag.buildings, buildings)
      fill(bag.units, units)
    },
  }),
  areas: part({
    keep(player) {
      const { areas, unlocks, wars, collectorLevel } = islandOf(player)
      return { areas, unlocks, wars: [...wars], collectorLevel }
    },
    restore(player, { areas, unlocks, wars, collectorLevel }) {
      const island = islandOf(player)
      for (const id of areas) if (!island.areas.includes(id)) island.unlock(id)
      // Set after the loop, so that the kept values stand whatever unlocking has done to them.
      Object.assign(island, { unlocks, collectorLevel })
      fill(island.wars, wars)
    },
  }),
  obstacles: part({
    keep: player => [...islandOf(player).obstacles.values()].map(({ id, x, y }) => [id, x, y] as const),
    restore(player, obstacles) {
      const island = islandOf(player)
      // The spread takes a snapshot, so the loop does not depend on how `clear` changes the map.
      for (const one of [...island.obstacles.values()]) island.clear(one)
      for (const [id, x, y] of obstacles) island.grow({ id, x, y })
    },
  }),
  town: part({
    keep: player =>
      [...islandOf(player).buildings.values()].map(
        ({ buildingId, x, y, state, broken = 0 }) => [buildingId, x, y, state, broken] as const,
      ),
    restore(player, buildings) {
      const island = islandOf(player)
      // The newcomer's units go as well, before `army` stations the kept ones on the same island.
      for (const one of [...island.buildings.values(), ...island.units.values()]) island.remove(one)
      // Houses have their coins ready; the collector has to be wound up.
      for (const [id, x, y, state, broken] of buildings)
        island.build({ id, x, y }, { state, broken, proTime: makesCoins({ buildingId: id }) ? seconds() : 0 })
    },
  }),
  /** They stand where they stood; none is stored, on its way or in training. */
  army: part({
    keep: player =>
      islandOf(player)
        .troops.filter(({ warehouseId }) => warehouseId === '0')
        .map(({ armyId, x, y, state }) => [armyId, x, y, state] as const),
    restore(player, units) {
      // Injured units stay injured; any other state becomes normal, since what a unit was doing is
      // not resumed.
      for (const [id, x, y, state] of units)
        islandOf(player).station(
          { id, x, y },
          state === ArmyState.Injured ? ArmyState.Injured : ArmyState.Normal,
        )
    },
  }),
  alliance: part({
    keep: player => ({
      province: cityOf(player).province,
      name: allianceOf(player).alliance?.basic.name,
    }),
    restore(player, { province, name }) {
      if (province > 0) settle(worldOf(player.server), player, province)
      // Looked up by name, because the alliance object of the kept player belonged to another
      // server. Without a match, or if he had no alliance, the player stays without one.
      const alliance = allAlliances(player.server).find(({ basic }) => basic.name === name)
      if (!alliance) return
      join(alliance, player)
      allianceOf(player).joinedBefore = true
    },
  }),
  beaten: part({
    keep: player => victoriesOf(player).best,
    restore: (player, best) => void Object.assign(victoriesOf(player), { best }),
  }),
  /** After all that quests count. */
  quests: part({
    keep(player) {
      const { main, chapter } = questsOf(player)
      return { main: begunOf(main), chapter: chapter.number, tasks: begunOf(chapter.tasks) }
    },
    restore(player, { main, chapter, tasks }) {
      const quests = questsOf(player)
      resume(quests.main, main)
      // The chapter is replaced by a fresh one with all its tasks before any is resumed, because
      // `resume` passes over ids that are not there.
      quests.chapter = { number: chapter, tasks: tasksOf(chapter) }
      resume(quests.chapter.tasks, tasks)
    },
  }),
  mails: part({
    keep(player) {
      // Send times become ages, as in `progress`; `restore` turns them back.
      const mails = [...mailsOf(player).values()].map(mail => ({
        ...mail,
        sendTime: seconds() - mail.sendTime,
      }))
      // Letters and battles are cut separately, so that many of one kind can't push out the other.
      // The sort then puts the greatest age first: ages 20 and 500 come out as 500, 20, and
      // `restore` numbers the mails from the oldest on.
      const letters = mails.filter(({ reportId }) => !reportId).slice(-LETTERS)
      const battles = mails.filter(({ reportId }) => reportId).slice(-BATTLES)
      return [
        ...letters.map(mail => ({ mail, report: undefined })),
        ...battles.map(mail => ({
          mail,
          report: reportOf(player, mail)?.replaceAll(String(player.uid), UID),
        })),
      ].sort((a, b) => b.mail.sendTime - a.mail.sendTime)
    },
    restore(player, mails) {
      for (const { mail, report } of mails) {
        const mailId = nextId(player)
        // A new object with a new number; the kept mail stays as it is for the next player.
        const copy: Mail = { ...mail, mailId, sendTime: seconds() - mail.sendTime }
        if (report) {
          copy.reportId = nextId(player)
          // Puts the new player's number where the old one stood: for player 45, "UID03" becomes
          // "4503", so the units in the report count as his.
          reportsOf(player).set(copy.reportId, report.replaceAll(UID, String(player.uid)))
        }
        mailsOf(player).set(mailId, copy)
      }
    },
  }),
}
