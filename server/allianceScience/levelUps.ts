import { MemberDynamicType } from '@/core/const/alliance'
import { SETTING } from '@/core/const/settings'
import { speedUpPrice } from '@/core/tools/rules/prices'
import { AllianceAuthorityType } from '@/data/alliance/AllianceCommon'
import type { Alliance } from '../alliance/Alliance'
import { tellNews } from '../alliance/news'
import { allianceWithRight, hasRight, ownAlliance } from '../alliance/rights'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { at, seconds } from '../core/time'
import { tellChanges } from '../home/changes'
import { pay } from '../player/purse'
import { isNeighbour } from '../world/neighbours/neighbours'
import {
  allianceSciencesOf,
  CHANGED,
  isReady,
  NORMAL,
  openSciences,
  pushSciences,
  RISING,
  rowOf,
  type Science,
  scienceIn,
} from './sciences'

const NOT_READY = '100399'
const GOLD_RATES = settingText(SETTING.speedUpRates)
/** Seconds until a ready-made officer starts a level-up. */
const OFFICER_DELAY = 20

/** After the player's share in alliance science has changed. Ready-made members have no client to tell. */
export function tellBuffs(player: Player): void {
  if (!isNeighbour(player)) tellChanges(player)
}

function start(alliance: Alliance, science: Science, starter?: Player, begin = seconds()) {
  const { lv } = science
  science.status = RISING
  science.endTime = begin + rowOf(science).lvup_time
  pushSciences(alliance, [science], starter)
  // Gold may have finished this level by then.
  at(science.endTime, () => science.lv === lv && finish(alliance, science))
}

/** Returns the science, and those that its new level opens. */
function finish(alliance: Alliance, science: Science, payer?: Player): Science[] {
  Object.assign(science, { lv: science.lv + 1, exp: 0, status: NORMAL, endTime: 0 })
  const changed = [science, ...openSciences(alliance)]
  pushSciences(alliance, changed, payer)
  tellNews(alliance, MemberDynamicType.alliance_science, rowOf(science).id, science.lv)
  alliance.players.forEach(tellBuffs)
  return changed
}

/** Players who have the right start the level-ups themselves. */
const isLeftToNeighbours = ({ players }: Alliance) =>
  players.every(member => isNeighbour(member) || !hasRight(member, AllianceAuthorityType.UpScience))

/** A ready-made officer has started a level-up that was ready at this second. It may be over by now. */
export function startMeanwhile(alliance: Alliance, science: Science, begin: number): void {
  if (!isReady(science) || !isLeftToNeighbours(alliance)) return
  if (begin + rowOf(science).lvup_time > seconds()) start(alliance, science, undefined, begin)
  else finish(alliance, science)
}

/** Where only ready-made members have the right, they start the level-ups that are ready, a little later. */
export function callOfficer(alliance: Alliance): void {
  const ready = () => [...allianceSciencesOf(alliance).values()].filter(isReady)
  if (ready().length === 0 || !isLeftToNeighbours(alliance)) return
  at(seconds() + OFFICER_DELAY, () => {
    for (const science of ready()) start(alliance, science)
  })
}

export const levelUpAnswers = {
  ALLIANCE_UPLEVEL_SCIENCE({ player, params }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.UpScience)
    const science = scienceIn(alliance, params.scienceId)
    if (!isReady(science)) throw new Refusal(science.status === RISING ? CHANGED : NOT_READY)
    start(alliance, science, player)
    return science
  },
  ALLIANCE_UPLEVEL_DONE({ player, params }) {
    const alliance = ownAlliance(player)
    const science = scienceIn(alliance, params.scienceId)
    if (science.status !== RISING) throw new Refusal(CHANGED)
    mustHaveSeen(science.endTime - rowOf(science).lvup_time)
    pay(player, { gold: speedUpPrice(science.endTime - seconds(), GOLD_RATES) })
    return { scs: finish(alliance, science, player) }
  },
} satisfies Answers
