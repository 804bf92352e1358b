/*
 * Handles two pushes about the player's account: being sent out of the game, and the result of
 * binding the account. Both put their questions through the confirmation service, and the player's
 * answer decides what the platform service does next. Services are looked up at the moment of use
 * and skipped when absent.
 */
import type { PushOf } from '#/protocol'
import { SubPackMsgs } from '@/core/const'
import { LOCAL, tip } from '@/core/local'
import { DATA } from '@/data'
import { findService, serviceInUse } from '@/framework/service'
import { NET } from '../connection'
import { handle, handleAny } from '../dispatch'
import { ResponseId } from '../ids'

const { Names, send } = SubPackMsgs
const text = (id: string) => LOCAL.getText(id)

/** The account logged in elsewhere or was suspended: disconnect for good and make the player leave. */
handle(ResponseId.PUSH_KICK_OUT, ({ data, type }) => {
  // The connection is ended before the question appears, so the game is already offline while the
  // player reads it.
  NET.OnExitGame()
  findService('analytics')?.PostAction('ServerKickOut')
  const [reason, title] = [text(data ?? '100028'), text('102295')]
  const confirm = findService('confirm')
  const question = { content: reason, title, delegate: NET, sureCallBack: leave }
  const sendOut = () => confirm?.insist({ ...question, forceConfirm: true })
  if (type !== ASKS_FOR_HELP) return sendOut()
  // Asking for help is no way round leaving: the forced question, which has no help button,
  // follows at once.
  const helpFirst = () => {
    getHelp()
    sendOut()
  }
  confirm?.insist({
    ...question,
    cancelCallBack: helpFirst,
    btnSureString: text('101003'),
    btnCancleString: text('102085'),
  })
})

const ASKS_FOR_HELP = 1

const leave = () => findService('platform')?.exitMiniProgram({})

const getHelp = () =>
  findService('platform')?.openCustomerServiceConversation({
    sessionFrom: DATA.UserData.getSessionFromData(),
  })

/** The result of binding a guest account to a platform account. */
enum Bind {
  Done = 0,
  /** The platform account already has a game: the player continues with it or logs in again. */
  Other = 5,
}

// Without data only the waiting animation is removed. With data the message at the end goes out
// whatever the status, after the tip, panel or question has been started.
handleAny(ResponseId.PUSH_BIND_ACCOUNT, ({ data }) => {
  serviceInUse('ui')?.hideWaitAnim()
  if (!data) return
  if (data.status === Bind.Done) bound(data)
  else if (data.status === Bind.Other) useOther(data)
  else tip('public120')
  send(Names.SUBPACK_BIND_ACCOUNT_AFTER_PUSH, data)
})

/**
 * The token and the user info are optional and stored independently. Only a `hasBindRole` of
 * exactly 1 opens the server choice.
 */
function bound({ serverInfoToken, userInfo, hasBindRole }: PushOf<'PUSH_BIND_ACCOUNT'>) {
  if (serverInfoToken) findService('platform')?.saveServerToken(serverInfoToken)
  if (userInfo) DATA.UserData.UpdatePlayerInfoData(userInfo)
  if (hasBindRole !== 1) return tip('APP009')
  serviceInUse('ui')?.OpenUI('ChooseServerPanel')
  tip('APP008')
}

function useOther({ serverInfoToken }: PushOf<'PUSH_BIND_ACCOUNT'>) {
  const platform = findService('platform')
  // Without a token there is no other account to continue with, so the player isn't asked.
  if (!serverInfoToken) return platform?.updateServerToken(() => {}, null)
  // The token is saved first so that it is in place when the game restarts. Declining saves
  // nothing and restarts nothing.
  const change = () => {
    platform?.saveServerToken(serverInfoToken)
    findService('resetGame')?.doResetGame(true)
  }
  findService('confirm')?.ask({
    content: text('public123'),
    title: text('100142'),
    delegate: NET,
    sureCallBack: change,
    cancelCallBack: () => {},
  })
}
