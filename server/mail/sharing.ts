import type { Mail } from '#/protocol/mail'
import { allianceOf } from '../alliance/Alliance'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { mailsOf } from './mails'

export const GONE = 'mail_gone'

const sharesOf = sharedSlice(() => [] as { allianceId: number; owner: Player; mailId: string }[])

/** Lets the player's present alliance read one of his mails. Called when he posts its link. */
export function shareMail(server: GameServer, owner: Player, mailId: number | string): void {
  const { alliance } = allianceOf(owner)
  if (!alliance || !mailsOf(owner).has(String(mailId))) throw new Refusal(GONE)
  sharesOf(server).push({ allianceId: alliance.id, owner, mailId: String(mailId) })
}

/** Finds a mail among the reader's own and those shared with his alliance, or refuses. */
export function findReadable(
  server: GameServer,
  reader: Player,
  isWanted: (mail: Mail, owner: Player) => boolean,
): { mail: Mail; owner: Player } {
  const allianceId = allianceOf(reader).alliance?.id
  const own = [...mailsOf(reader).values()].map(mail => ({ mail, owner: reader }))
  const shared = sharesOf(server)
    .filter(share => share.allianceId === allianceId)
    .flatMap(({ owner, mailId }) => {
      const mail = mailsOf(owner).get(mailId)
      return mail ? { mail, owner } : []
    })
  const found = [...own, ...shared].find(({ mail, owner }) => isWanted(mail, owner))
  if (!found) throw new Refusal(GONE)
  return found
}
