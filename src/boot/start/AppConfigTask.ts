import { GameTools } from '@/core/tools'
import { GLOBAL } from '@/data'
import type { HttpAnswer } from '@/engine'
import { X } from '@/framework/errors'
import { HttpUtils, WebClient } from '@/framework/http'
import { Task } from '@/framework/tasks'
import { PlatformCommon } from '@/platform'

const ask = (done: (answer: HttpAnswer) => void) => {
  const path = `/DynRes/corvane_app_config${GLOBAL.OnlineServer ? '' : '_test'}.json`
  WebClient.get(HttpUtils.addTimespan(GLOBAL.ResourceUrl + path), null, done)
}

let early: Promise<HttpAnswer> | undefined

/** Sends the first request while the page still prepares to draw. */
export function askAhead(): void {
  PlatformCommon.initServerAddress()
  if (GLOBAL.OnlineServer) early = new Promise(ask)
}

/** Asks the resource host which files the game uses, and whether newer code is to be had. */
export class AppConfigTask extends Task {
  constructor() {
    super('AppConfigTask')
  }

  override begin(): void {
    super.begin()
    const take = ({ ok, text }: HttpAnswer) => {
      if (ok) {
        this.parse(text)
        return this.callListener('onCompleted')
      }
      PlatformCommon.switchCDN()
      this.callListener('onError')
    }
    if (early) void early.then(take)
    else ask(take)
    early = undefined
  }

  /** Applies the configuration; unreadable JSON is ignored. */
  parse(json: string): void {
    X.log('AppConfig', json)
    const config = GameTools.JSON_PARSE(json)
    if (!config) return
    GLOBAL.DynResOpen = !!config.DynOpen
    GLOBAL.DynResVer = config.ResVer || GLOBAL.DynResVer
    GLOBAL.DynTablePack = config.TablePack || ''
    GLOBAL.IsReviewVersion = config.RVV === GLOBAL.GameResVersion
    X.log('Json config done!')
  }
}
