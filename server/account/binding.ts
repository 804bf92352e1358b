import { BIND_REWARD_GOLD } from '@/core/const/account'
import type { Answers } from '../core/Feature'
import { earn } from '../player/purse'
import { accountOf, charactersOf, findAccount } from './accounts'

const Status = { Bound: 0, Failed: 1, Taken: 5 } as const

export const bindingAnswers = {
  /** For local play the platform's code, like the token that it leads to, is the name of an account. */
  BindUserAccount({ player, server, params: { code }, push }) {
    if (code === player.account) {
      accountOf(player).isBound = true
      const hasBindRole = Number(charactersOf(server, code).length > 1)
      push('PUSH_BIND_ACCOUNT', { status: Status.Bound, serverInfoToken: code, hasBindRole })
    } else if (findAccount(server, code)?.isBound)
      push('PUSH_BIND_ACCOUNT', { status: Status.Taken, serverInfoToken: code })
    else push('PUSH_BIND_ACCOUNT', { status: Status.Failed })
    return {}
  },

  /** Once for the account, whichever character asks. */
  BindAccountReward({ player }) {
    const account = accountOf(player)
    if (!account.isBound || account.hasBindReward) return { result: 0 }
    account.hasBindReward = true
    earn(player, { gold: BIND_REWARD_GOLD })
    return { result: 1 }
  },
} satisfies Answers
