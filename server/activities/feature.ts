/*
 * Joins the activities to the rest of the server as one feature: the answers to requests, the list
 * of activities, and the hooks for logins, deeds and payments. Deeds reach the targets through
 * `advance`, while payments go through `countPayment`, which may also return extra gold. An
 * activity has to be in the list here to run at all, since the rounds look for activities in the
 * features.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { store } from '../bag/stock'
import type { Feature } from '../core/Feature'
import { AIR_DROP, EXCHANGE } from './exchanges'
import { FESTIVAL_BOSS, FESTIVAL_TASKS, festivalAnswers } from './festival'
import { KING_TASKS, kingAnswers } from './kingTasks'
import { MERGE_RACE } from './mergeRace'
import { POSTERS } from './posters'
import { RECALL_EXCHANGE, RECALL_TASKS, recallAnswers } from './recall'
import { countPayment, RECHARGES } from './recharges'
import { endRounds } from './rounds'
import { activityAnswers } from './running'
import { signIn, signInAnswers } from './signIn'
import { advance } from './targets'
import { tradeAnswers } from './trades'
import { wheelAnswers } from './wheel'

export default {
  answers: [
    activityAnswers,
    tradeAnswers,
    signInAnswers,
    recallAnswers,
    kingAnswers,
    festivalAnswers,
    wheelAnswers,
  ],
  activities: [
    KING_TASKS,
    MERGE_RACE,
    EXCHANGE,
    AIR_DROP,
    ...POSTERS,
    ...RECHARGES,
    RECALL_TASKS,
    RECALL_EXCHANGE,
    FESTIVAL_TASKS,
    FESTIVAL_BOSS,
  ],
  furnish(player) {
    if (player.kind === 'rich') store(player, 'items', ITEM.exchangeToken, 45)
  },
  login(player, reply) {
    // Settles rounds that ended while the player was away, including those of activities that no
    // longer run for him.
    endRounds(player)
    reply.signs = signIn(player)
  },
  deedDone: (player, deed, { times }) => advance(player, deed, times),
  offers: { paid: countPayment },
} satisfies Feature
