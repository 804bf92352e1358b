import type { Id } from '#/protocol/core'
import type { Profile } from '#/protocol/profile'
import { ThroneTitle } from '@/core/const/world'
import type { PlayerInfo } from '@/data/profile'

/** The player who is to get a title. Without one the panels only show, and dismiss. */
export type Candidate = [uid?: Id, profile?: PlayerInfo | Profile]

/** Player ids; 0 for nobody. */
interface Parties {
  own: number
  king: number
  holder: number
  candidate: number
}

/** What a player with the title `myTitle` can do with the title shown. */
export function actionOn(
  shown: number,
  myTitle: number,
  parties: Parties,
): 'appoint' | 'dismiss' | undefined {
  const { own, king, holder, candidate } = parties
  const mayAct = myTitle === ThroneTitle.King || (myTitle === ThroneTitle.Chancellor && shown !== myTitle)
  if (!mayAct || (candidate > 0 && (candidate === own || candidate === king))) return undefined
  if (candidate > 0 && candidate !== holder) return 'appoint'
  return holder > 0 ? 'dismiss' : undefined
}
