/*
 * Works out how fast a march gathers coins and keeps its takings until they are paid out.
 * `startGathering` writes the start time, the free load and the speed into `march.extras`;
 * `stopGathering` turns them into coins and adds these to `hauls`; `unload` pays out that sum. A
 * march can start again after a stop, with its earlier haul taken off the load.
 */
import player_level from '#/content/tables/player/player_level'
import { GameDefine } from '@/core/const'
import { PER_CENT } from '@/core/tools/rules/prices'
import { MailType } from '@/data/mail/MailType'
import { heroFactor } from '../battle/bonuses'
import { seconds } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { withEffects } from '../player/buffs'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'
import type { March } from '../world/marches/March'
import { loadOf } from '../world/marches/troops'

const { BuffType, ResourceType } = GameDefine

/** The coins that each march carries. */
const hauls = new WeakMap<March<any>, number>()

/** Returns the second at which the march's load is full. `multiplier` is per 10,000. */
export function startGathering(march: March, multiplier: number): number {
  const { owner, force } = march
  const plain = (player_level.row(progressOf(owner).level).gather_coin_speed * multiplier) / PER_CENT
  const gatherspeed =
    withEffects(owner, BuffType.WorldGatherSpeed, plain, ResourceType.Coin) *
    heroFactor(force.heroes, BuffType.WorldGatherSpeed, ResourceType.Coin)
  // A load of 1,000 with 400 already carried leaves 600. The floor at 0 covers a force whose load
  // has shrunk below its haul.
  const armyLoad = Math.max(0, loadOf(owner, force, true) - (hauls.get(march) ?? 0))
  const gatherStartTime = seconds()
  Object.assign(march.extras, { gatherStartTime, armyLoad, gatherspeed })
  // Rounded up so that the load is full by then: 600 at 7 a second takes 86 seconds, and
  // `stopGathering` caps the resulting 602 at 600.
  return gatherStartTime + Math.ceil(armyLoad / gatherspeed)
}

export function stopGathering(march: March): void {
  const { gatherStartTime = 0, armyLoad = 0, gatherspeed = 0 } = march.extras
  const gathered = Math.min(armyLoad, Math.floor((seconds() - gatherStartTime) * gatherspeed))
  hauls.set(march, (hauls.get(march) ?? 0) + gathered)
  // With a speed of 0, a second stop in a row adds nothing.
  march.extras.gatherspeed = 0
}

/** Pays out what a march has brought home. */
export function unload(march: March<any>): void {
  const coin = hauls.get(march)
  if (!coin) return
  const { owner, to } = march
  give(owner, { resource: { coin } })
  sendMail(owner, MailType.type_system, {
    title: wordsFor(owner, '102051'),
    content: wordsFor(owner, 'site_mail_gathered', to.x, to.y, coin),
  })
}
