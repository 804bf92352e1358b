import { GLOBAL } from '@/data'
import type { HttpAnswer } from '@/engine'
import { WebClient } from '@/framework/http'
import { PlatformCommon } from '@/platform'
import { changesServer, developerChooses } from './loginParams'
import { listAddress, listParams } from './serverList'

export interface Identity {
  code: string
}

interface EarlyList {
  login: Promise<Identity>
  /** Comes after the login, if that succeeds. */
  list: Promise<HttpAnswer>
}

let early: EarlyList | undefined

export const requestList = (answer: (answer: HttpAnswer) => void) =>
  WebClient.get(listAddress(), listParams(), answer)

/** Sends the login's first two requests while the canvas, on which the login runs, is still on its way. */
export function askListAhead(): void {
  early = undefined
  if (changesServer() || developerChooses()) return
  const login = new Promise<Identity>((success, fail) => PlatformCommon.login({ step: 1, success, fail }))
  const list = login.then(({ code }) => {
    GLOBAL.token = code
    return new Promise(requestList)
  })
  // Whoever takes the login hears that it failed.
  list.catch(() => {})
  early = { login, list }
}

/** For the first attempt to log in; later ones send requests of their own. */
export function takeEarlyList(): EarlyList | undefined {
  const taken = early
  early = undefined
  return taken
}
