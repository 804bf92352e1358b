/*
 * Joins the account's answers into one feature and adds the login fields and small replies that
 * belong to the connection itself.
 */
import { host } from '@/engine'
import type { Answers, Feature } from '../core/Feature'
import { accountOf } from './accounts'
import { bindingAnswers } from './binding'
import { characterAnswers } from './characters'
import { promotionAnswers } from './promotions'

const now = () => host().now()

const lineAnswers = {
  HEART: () => ({ t: now() }),
  // Local accounts exist nowhere but in the app.
  GetBindAppState: () => ({ bindAppStats: 1 }),
  LOGIN_OVER({ player, server }) {
    server.memory.caughtUp(player)
    return {}
  },
} satisfies Answers

export default {
  login(player, reply, server) {
    reply.gameUid = player.uid
    // Whole seconds here, whereas `HEART` replies with the clock's value undivided.
    reply.serverTime = Math.floor(now() / 1000)
    reply.k = server.id
    reply.userStats.appBindReward = Number(accountOf(player).hasBindReward)
  },
  welcome(player, server) {
    // `homeOf` reads this to find the world that the account played last.
    accountOf(player).serverId = server.id
  },
  answers: [lineAnswers, characterAnswers, bindingAnswers, promotionAnswers],
} satisfies Feature
