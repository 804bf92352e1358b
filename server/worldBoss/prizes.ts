import boss_reward from '#/content/tables/world/boss_reward'
import { RankType } from '@/core/world/worldBoss'
import { MailType } from '@/data/mail/MailType'
import type { Player } from '../core/Player'
import { sendMail, wordsFor } from '../mail/mails'
import { isNeighbour } from '../world/neighbours/neighbours'
import type { Scores } from './Scores'

const rowsOf = (type: RankType) => boss_reward.rows.filter(row => row.type === type)

/** A row names one place, or a range such as "4-10". */
const prizeFor = (type: RankType, place: number) =>
  rowsOf(type).find(({ rank }) => place <= Number(rank.split('-').at(-1)))?.reward

function mail(player: Player, rewardId: number | undefined, letter: string, value: number) {
  if (!rewardId || isNeighbour(player)) return
  const [title, content] = [wordsFor(player, '102536'), wordsFor(player, letter, value)]
  sendMail(player, MailType.type_system, { title, content, rewardId })
}

/** Mails each attacker the prizes of his place, of the highest step of damage he has reached, and of his alliance's place. */
export function mailPrizes({ players, alliances }: Scores): void {
  for (const [i, { player, damage }] of players.entries()) {
    mail(player, prizeFor(RankType.Personal, i + 1), 'boss_letter_place', i + 1)
    const step = rowsOf(RankType.Kill).find(({ harm }) => harm <= damage)
    mail(player, step?.reward, 'boss_letter_damage', damage)
  }
  for (const [i, { members }] of alliances.entries())
    for (const member of members)
      mail(member, prizeFor(RankType.Alliance, i + 1), 'boss_letter_alliance', i + 1)
}
