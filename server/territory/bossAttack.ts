/*
 * Carries out a member's attack on the boss of his own alliance. `check` can refuse the march and
 * otherwise names its price in energy; `arrive` fights the battle when the army gets there. The
 * outcome then goes to the player's cooldown, his score and the boss's health before the report is
 * mailed. A win adds a reward for the last blow and a letter to everyone in the boss's
 * `attackers`.
 */
import reward from '#/content/tables/goods/reward'
import { NBattleReportType } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { MailType } from '@/data/mail/MailType'
import { allianceOf } from '../alliance/Alliance'
import { addScore } from '../alliance/scores'
import { fight } from '../battle/fight'
import { wildForce } from '../battle/forces'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { seconds } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { mailReport } from '../mail/reports'
import { give, rewardOfRow } from '../player/rewards'
import type { Errand } from '../world/marches/Errand'
import { AllianceBoss, BOSS_GROUP, bossTurnsOf } from './AllianceBoss'

/** Seconds from a player's attack to his next. */
const COOLDOWN = 120
const LAST_BLOW = setting(SETTING.allianceBossLastBlowReward)

/** A member's attack on his alliance's boss. */
export const bossAttack: Errand<AllianceBoss> = {
  accepts: tile => tile instanceof AllianceBoss,

  check(player, boss, world) {
    if (allianceOf(player).alliance !== boss.alliance) throw new Refusal('territory_boss_foreign')
    if (world.marches.to(boss).some(({ owner }) => owner === player)) throw new Refusal('alliance_120556')
    // `attackFrom` is tested when the army is sent but set when one arrives, so the march itself
    // doesn't use up the cooldown.
    if (seconds() < bossTurnsOf(player).attackFrom) throw new Refusal('territory_boss_cooldown')
    return { energy: BOSS_GROUP.cost_energy, itemId: BOSS_GROUP.id }
  },

  arrive({ owner, force, target: boss, from, to }) {
    // `hp` is copied before `wound` runs, so the report below still tells what the boss had when
    // this battle began.
    const { hp, lineUp } = boss
    const { battle, won, ...outcome } = fight(
      NBattleReportType.PvB_Alliance,
      [force],
      [wildForce(lineUp.enemy_config, hp)],
    )
    // A boss that has held out keeps at least one point.
    const damage = won ? hp : Math.min(Math.round(outcome.damage), hp - 1)
    bossTurnsOf(owner).attackFrom = seconds() + COOLDOWN
    addScore(owner, 'bossDamage', damage)
    // With 500 points left, a lost battle of 499.7 damage rounds to 500 and is cut to 499; a won
    // one takes exactly 500.
    boss.wound(owner, damage)
    const spoils = won ? give(owner, rewardOfRow(reward.row(LAST_BLOW))) : {}
    const report = { battle, reward: spoils, pveId: lineUp.id, pointStr: to, srcPointStr: from }
    mailReport([owner], MailType.type_boss, report, { itemStr: [damage, boss.id, hp] })
    // Comes after `mailReport`, so the winner gets his battle report first and the reward letter
    // second.
    if (won) rewardAttackers(boss)
  },
}

function rewardAttackers({ attackers, level, lineUp }: AllianceBoss) {
  for (const player of attackers) {
    const title = wordsFor(player, 'territory_boss_beaten')
    const content = wordsFor(player, 'territory_boss_letter', level)
    sendMail(player, MailType.type_system, { title, content, rewardId: lineUp.reward })
  }
}
