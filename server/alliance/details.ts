/*
 * Answers requests that read, found or rewrite an alliance. The two objection functions serve both
 * the name checks, which report a status code, and `checkAndPay`, which turns the same objection
 * into a refusal. Founding and changing the settings both pass through `checkAndPay`, where the
 * payment comes last, so an objection costs nothing. Once something has changed, the members are
 * sent fresh info, built anew for each reader.
 */
import province from '#/content/tables/world/province'
import type { AllianceBasic } from '#/protocol/alliance'
import { SETTING } from '@/core/const/settings'
import { AllianceAuthorityType, COLOR_NUM, ICON_NUM, OFFICER_RANK } from '@/data/alliance/AllianceCommon'
import { isGoodName, isGoodTag } from '@/data/alliance/nameRules'
import { MailType } from '@/data/mail/MailType'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { sendMail } from '../mail/mails'
import { progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { showCity } from '../world/cities/settling'
import { worldOf } from '../world/World'
import { allianceOf, boardOf } from './Alliance'
import { infoFor, nameOf, pushInfo } from './info'
import { attractNeighbours, welcome } from './joining'
import { found } from './membership'
import { partsOf } from './parts'
import { allAlliances, anyAlliance } from './readyMade'
import { allianceWithRank, allianceWithRight, mustBeOwn } from './rights'
import { startProbation } from './starTasks'
import { type Objection, refuseFor, statusOf } from './statuses'

const FOUNDER_LEVEL = setting(SETTING.allianceFoundingLevel)
const PRICE = setting(SETTING.allianceFormPrice)
const TOP_LEVEL = setting(SETTING.topLevel)

/** Whether an alliance other than the player's own has this name or tag, in capitals or not. */
function isTaken(player: Player, key: 'name' | 'tag', text: string): boolean {
  // Leaving out the player's own alliance lets him keep its name or tag while he changes other
  // settings. Without an alliance `own` is null and all are compared.
  const own = allianceOf(player).alliance
  return allAlliances(player.server).some(
    one => one !== own && one.basic[key].toLowerCase() === text.toLowerCase(),
  )
}

/**
 * Undefined means that the name can be used. The form is judged first, so a malformed name is
 * reported as bad even if it is also taken.
 */
function nameObjection(player: Player, name: string): Objection | undefined {
  if (!isGoodName(name)) return 'badName'
  return isTaken(player, 'name', name) ? 'nameTaken' : undefined
}

function tagObjection(player: Player, tag: string): Objection | undefined {
  if (!isGoodTag(tag)) return 'badTag'
  return isTaken(player, 'tag', tag) ? 'tagTaken' : undefined
}

function checkAndPay(player: Player, basic: AllianceBasic) {
  const { name, tag, symbolTotem, symbolColor, levelLimit, provinceLimit } = basic
  // `??` asks about the tag only if the name is fine, so when both are wrong the player hears
  // about the name.
  refuseFor(nameObjection(player, name) ?? tagObjection(player, tag))
  // -1 stands for no limit; any other value must be found in the province table.
  const hasProvince = provinceLimit === -1 || province.find(provinceLimit)
  if (symbolTotem > ICON_NUM || symbolColor > COLOR_NUM || levelLimit > TOP_LEVEL || !hasProvince)
    refuseFor('badSettings')
  // Stays below all objections. A change of settings costs the same price as a founding, even if
  // only the colour differs.
  pay(player, { gold: PRICE })
}

/** Reading and founding an alliance, and what its officers write. */
export const detailAnswers = {
  ALLIANCE_GET_INFO({ player, params: { allianceId }, server }) {
    // An id of 0 or none asks for the player's own alliance, and the answer is empty if he has
    // none.
    const alliance = allianceId ? anyAlliance(server, allianceId) : allianceOf(player).alliance
    return alliance ? { allianceInfo: infoFor(alliance, player) } : {}
  },

  // Reports the objection as a value instead of refusing, so a bad name is still a regular answer.
  ALLIANCE_CHECK_NAME_CANUSE: ({ player, params }) => ({
    statusCode: statusOf(nameObjection(player, params.name)),
  }),
  ALLIANCE_CHECK_TAG_CANUSE: ({ player, params }) => ({
    statusCode: statusOf(tagObjection(player, params.tag)),
  }),

  ALLIANCE_CREATE({ player, params, server }) {
    if (allianceOf(player).alliance) refuseFor('hasAlliance')
    if (progressOf(player).level < FOUNDER_LEVEL) throw new Refusal('100338', FOUNDER_LEVEL)
    // A new alliance starts with colour 1, whatever the request holds.
    const basic = { ...params, symbolColor: 1 }
    checkAndPay(player, basic)
    const alliance = found(server, player, basic)
    // A founding counts as a first alliance, so the gift is due here too. `attractNeighbours` only
    // sets timers, the first for 5 seconds later, so the answer goes out before any of them comes.
    welcome(player)
    startProbation(alliance)
    attractNeighbours(alliance)
    return { statusCode: 0, allianceInfo: infoFor(alliance, player) }
  },

  ALLIANCE_CHANGE_INFO({ player, params, server }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.ChangeName)
    checkAndPay(player, params)
    // Changes the object in place. The parts hear of it before the loop below, because `infoFor`
    // gathers what they add to each member's info.
    Object.assign(alliance.basic, params)
    for (const part of partsOf(alliance)) part.changed?.(alliance)
    for (const member of alliance.players) {
      showCity(worldOf(server), member)
      member.push('PUSH_ALLIANCE_INFO_CHANGE', { allianceInfo: infoFor(alliance, member) })
    }
    return {}
  },

  ALLIANCE_REVISE_NOTICE({ player, params: { allianceId, notice } }) {
    const alliance = allianceWithRank(player, OFFICER_RANK)
    // The alliance comes from the player, not from the request; the id sent must agree with it.
    mustBeOwn(alliance, allianceId)
    boardOf(alliance).notice = notice
    pushInfo(alliance)
    return { allianceId }
  },

  ALLIANCE_CHANGE_MANIFESTO({ player, params: { allianceId, manifesto } }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.EditNotice)
    mustBeOwn(alliance, allianceId)
    boardOf(alliance).manifesto = manifesto
    pushInfo(alliance)
    return { allianceId }
  },

  ALLIANCE_SEND_TO_ALL_MAIL({ player, params: { title, content } }) {
    // The sender is one of the players, so he gets a copy as well. His name is put under the text.
    for (const member of allianceWithRight(player, AllianceAuthorityType.SendToAllMail).players)
      sendMail(member, MailType.type_alliance, { title, content: `${content}\n\n— ${nameOf(player)}` })
    return {}
  },
} satisfies Answers
