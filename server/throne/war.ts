import { SETTING } from '@/core/const/settings'
import { MailType } from '@/data/mail/MailType'
import { clearTimer } from '@/engine'
import type { GameServer } from '../core/GameServer'
import { rankBy } from '../core/pages'
import { sharedSlice } from '../core/Slices'
import { settingText } from '../core/settings'
import { at, seconds } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { worldOf } from '../world/World'
import { sitesOf } from '../worldSites/Sites'
import { type Kingdom, kingdomOf } from './Kingdom'
import { seatOf, throneBuildingsOf } from './ThroneBuilding'

/**
 * In seconds: a war every two hours. It leaves the farthest province time to march to the throne and fight; the peace is
 * long, because the events open on a war as long as there is one.
 */
export const THRONE_PHASES = { peace: 6300, war: 900 }

/** The first place, the last place and the row of "reward" of each band. */
const PRIZES = settingText(SETTING.throneRankingRewards)
  .split('|')
  .map(band => band.split(',').map(Number) as [number, number, number])

const clockOf = sharedSlice(() => ({ timer: undefined as number | undefined }))

export const rankingOf = ({ scores }: Kingdom) => rankBy(scores.keys(), player => scores.get(player)!)

/** Begins the first peace, unless the phases run already. */
export function startPhases(server: GameServer): void {
  if (clockOf(server).timer === undefined) schedule(server)
}

/** Ends the peace or the war now. */
export function endThronePhase(server: GameServer): void {
  const kingdom = kingdomOf(server)
  kingdom.isFight = !kingdom.isFight
  schedule(server)
  if (kingdom.isFight) kingdom.scores.clear()
  else endWar(server, kingdom)
  kingdom.tellAll()
  // An open popup of the throne draws the new phase when it hears of world sites.
  sitesOf(server).tellAll()
}

function schedule(server: GameServer) {
  const [clock, kingdom] = [clockOf(server), kingdomOf(server)]
  if (clock.timer !== undefined) clearTimer(clock.timer)
  kingdom.nextTime = seconds() + THRONE_PHASES[kingdom.isFight ? 'war' : 'peace']
  clock.timer = at(kingdom.nextTime, () => endThronePhase(server))
}

/** All armies go home. The alliance in the throne keeps it until the next war, and its leader is king. */
function endWar(server: GameServer, kingdom: Kingdom) {
  const alliance = seatOf(worldOf(server)).occupier?.alliance
  for (const building of throneBuildingsOf(server)) {
    const isKept = alliance && !building.isTower
    building.handTo(isKept ? { lord: alliance.leader, alliance } : undefined, 'kingdom_war_over')
  }
  if (alliance) kingdom.crown(alliance.leader)
  mailPrizes(kingdom)
}

function mailPrizes(kingdom: Kingdom) {
  const ranking = rankingOf(kingdom)
  for (const player of kingdom.scores.keys()) {
    const place = ranking.placeOf(player) + 1
    const [, , rewardId] = PRIZES.find(([first, last]) => first <= place && place <= last) ?? []
    if (!rewardId) continue
    const [title, content] = [wordsFor(player, 'kingdom_001'), wordsFor(player, 'kingdom_mail_prize', place)]
    sendMail(player, MailType.type_system, { title, content, rewardId })
  }
}
