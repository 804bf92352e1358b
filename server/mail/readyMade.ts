// The mails with which players begin: a newcomer with one letter, the ready-made ones with a full mailbox.

import army from '#/content/tables/army/army'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { rewards } from '#/content/tables/settings/rewards'
import { monsterId } from '#/content/tables/world/groups'
import monster from '#/content/tables/world/monster'
import pve_monster from '#/content/tables/world/pve_monster'
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { NBattleReportType } from '@/core/const/battle'
import { MailType } from '@/data/mail/MailType'
import { defenceOf } from '../battle/defence'
import { scouted, simulate } from '../battle/fight'
import { type Force, wildForce } from '../battle/forces'
import { Player, slice } from '../core/Player'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { centreOf, FIRST_PROVINCE } from '../world/cities/settling'
import { strike } from '../worldBoss/attack'
import { earlierVisit } from '../worldBoss/visits'
import { mailsOf, sendMail, wordsFor } from './mails'
import { asContent, mailGathered, mailReport, mailScouted, mailScouting } from './reports'

const { PvM, PvP, Throne } = NBattleReportType
/** Seconds from one ready-made mail to the next. */
const APART = 4321
const PIRATE_UID = 99_001
/**
 * Added to the ids of the player's units for their copies: unit 7 becomes 900000007, so both sides
 * of a battle can be told apart.
 */
const PIRATE_UNIT_IDS = 900_000_000
const PLACE_TEMPLATE = 11001
const APP_ONLY_TEMPLATE = 14001

/**
 * Kept apart from the mails themselves, so that a mailbox which the player has emptied isn't
 * filled again.
 */
const stateOf = slice(() => ({ isFilled: false }))

/** Runs when the player first asks for mail: his language is known by then, and the neighbours never ask. */
export function fillMailbox(player: Player): void {
  const state = stateOf(player)
  if (state.isFilled) return
  // Set before the early return below as well: a newcomer who has mail by now won't get the first
  // letter later either.
  state.isFilled = true
  const { push } = player
  // The mails that were there before. New ones are added behind them, so this count later
  // separates the two.
  const known = mailsOf(player).size
  const isNew = player.kind === 'new'
  // Who has played for weeks has letters already.
  if (isNew && known > 0) return
  // Old mails come with the lists. Pushed, they would be announced as news.
  player.push = () => {}
  // Whatever happens while writing, the finally block has to put push back. Otherwise the player
  // would get no more pushes of any kind.
  try {
    // Returns past the dating below, so the first letter keeps the current time.
    if (isNew) return void writeFirstLetter(player)
    // A player whose city has no place yet gets reports around the centre of the first province.
    const home = cityOf(player).place ?? centreOf(FIRST_PROVINCE)
    const near = (x: number, y: number) => ({ x: home.x + x, y: home.y + y })
    // Reports are written before letters, which makes the letters the newer ones once the mails
    // are dated.
    writeReports(player, near)
    writeLetters(player, near(4, 6))
  } finally {
    player.push = push
  }
  // Dates only the new mails, from the last written back to the first. Of three, the last is 4321
  // seconds old, the one before it 8642 and the first 12963. slice makes a copy, so reverse
  // doesn't disturb the mailbox.
  for (const [age, mail] of [...mailsOf(player).values()].slice(known).reverse().entries())
    mail.sendTime = seconds() - APART * (age + 1)
}

/**
 * The name picks both texts: 'rest' takes letter_rest as title and letter_rest_text as content, so
 * a new letter needs the two in the table. The fields come last and may replace either.
 */
const writerTo =
  (player: Player) =>
  (kind: MailType, name: string, fields: Partial<Mail> = {}): Mail =>
    sendMail(player, kind, {
      title: wordsFor(player, `letter_${name}`),
      content: wordsFor(player, `letter_${name}_text`),
      ...fields,
    })

const writeFirstLetter = (player: Player) =>
  writerTo(player)(MailType.type_system, 'first', {
    resouceStr: { gold: 20 },
    itemStr: [{ itemId: SIZES.energy, amount: 2 }],
  })

/** The oldest comes first. */
function writeLetters(player: Player, { x, y }: Position) {
  const letter = writerTo(player)
  const { type_system, type_alliance, type_plat_pay_reward } = MailType
  letter(type_system, 'welcome', { status: 1, isFavorites: 1 })
  letter(type_system, 'rest', { status: 1 })
  // sendMail returns the same object that it keeps, so adding to the content here changes the
  // stored mail. For a place at 104, 206 the text ends with "[104[206".
  letter(type_system, 'sighting', { xmlId: PLACE_TEMPLATE }).content += `[${x}[${y}`
  letter(type_system, 'supplies', { rewardId: rewards.allianceBoss })
  if (player.kind === 'rich') {
    // Read, but not claimed: status and rewardStatus are separate, so the 100 gold can still be
    // taken, and until then the mail can't be dropped.
    letter(type_plat_pay_reward, 'thanks', { xmlId: APP_ONLY_TEMPLATE, resouceStr: { gold: 100 }, status: 1 })
    letter(type_alliance, 'muster')
    letter(type_alliance, 'spoils', {
      resouceStr: { gold: 30 },
      itemStr: [{ itemId: SIZES.energy, amount: 1 }],
    })
  }
  letter(type_system, 'festival', {
    resouceStr: { coin: 50_000, gold: 200 },
    itemStr: [
      { itemId: ITEM.treasureBox, amount: 1 },
      { itemId: SIZES.trainingSpeedup, amount: 5 },
      { itemId: SIZES.energy, amount: 3 },
    ],
  })
}

function writeReports(player: Player, near: (x: number, y: number) => Position) {
  const own = defenceOf(player)
  const pirates = piratesLike(own, player)
  // The attacker is compared with own by identity, so the player's force has to be passed as that
  // very object. Then the attack starts at his home, otherwise at the pirate's place. The type
  // serves as seed, so the outcome doesn't depend on chance from outside.
  const fought = (type: NBattleReportType, attacker: Force, defender: Force, pointStr: Position) => {
    const { battle, damage } = simulate(type, [attacker], [defender], { seed: type })
    return { damage, report: { battle, pointStr, srcPointStr: attacker === own ? near(0, 0) : near(-7, 9) } }
  }
  // Two tables are joined here: the monster's row gives its level, and that level is the row of
  // pve_monster with its force.
  const wild = (monsterRow: number) => {
    const { id, monster_level } = monster.row(monsterRow)
    return { pveId: id, force: wildForce(pve_monster.row(monster_level).enemy_config) }
  }

  if (player.kind === 'rich') {
    const ambush = { owner: player, force: own, from: near(0, 0), to: near(12, -8) }
    strike(
      { ...ambush, target: earlierVisit(player.server) },
      (type, ours, theirs) => simulate(type, ours, theirs, { seed: type }),
      { status: 1 },
    )
    const content = asContent(fought(Throne, own, pirates, near(20, 20)).report)
    sendMail(player, MailType.type_throne_attack, {
      title: wordsFor(player, 'kingdom_090'),
      content,
      status: 1,
    })
  }
  // As with the letters, the returned mail is the stored one, and setting its status marks it as
  // read. The two after it stay unread.
  mailGathered(player, 101, near(3, 5), { coin: 8400 }, []).status = 1
  mailGathered(player, 52, near(-4, 2), { oila: 1200 }, [SIZES.oil])
  mailGathered(player, 62, near(5, -3), { metal: 950 }, [SIZES.metal])

  const raid = fought(PvP, pirates, own, near(0, 0)).report
  // Turns the raid into what a scout brings home: one force as the defender, nobody as the
  // attacker and no course of the battle. It works on a copy, since the whole raid is still needed
  // for the war report below.
  const seen = (force: Force) => ({
    ...raid.battle,
    attacker: scouted([]),
    defender: scouted([force]),
    process: [],
  })
  mailScouting(player, {
    battle: seen(pirates),
    pointStr: near(-7, 9),
    reward: { resource: { coin: 21_000 } },
  })
  // The scouting goes both ways, first the player's look at the pirates, then theirs at him, and
  // the raid follows as the newest of the three.
  mailScouted(player, pirates.player!, { battle: seen(own), pointStr: near(0, 0) })
  mailReport([player], MailType.type_war, raid)

  const { pveId, force } = wild(monsterId(1, 3))
  const reward = { resource: { coin: 3200 }, exp: 40, items: [{ itemId: SIZES.energy, itemCount: 1 }] }
  mailReport([player], MailType.type_attack_monster, {
    ...fought(PvM, own, force, near(2, -4)).report,
    pveId,
    reward,
  })
}

/** An opponent who exists in these reports only. He has the player's own kinds of units, but tougher. */
function piratesLike({ slots, stacks }: Force, opponent: Player): Force {
  // A player object of his own is needed because the reports take name and level from a player's
  // profile and progress, which are filled in next.
  const player = new Player(PIRATE_UID, 'pirate', 'new', opponent.server)
  Object.assign(profileOf(player), { nickname: 'Redbeard', avatarurl: 'rocker' })
  progressOf(player).level = progressOf(opponent).level
  // Stacks and units are copied, so the changes don't reach the player's own force. Power is four
  // times that of the army's row: 10 there makes 40 here.
  const copies = stacks.map(stack => ({
    ...stack,
    power: 4 * army.row(stack.armyId).power,
    units: stack.units.map(unit => ({ ...unit, id: PIRATE_UNIT_IDS + Number(unit.id) })),
  }))
  return { player, slots, stacks: copies, heroes: [] }
}
