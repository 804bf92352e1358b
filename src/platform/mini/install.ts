import { GLOBAL } from '@/data'
import { HttpAnswer, installAssets, type Node } from '@/engine'
import { WebClient } from '@/framework/http'
import { provide } from '@/framework/service'
import { LIST_PATH, RESOURCE_PATH, servers } from '../native/servers'
import type { Properties } from '../operations'
import { chooseAdapter, PlatformCommon } from '../PlatformCommon'
import { installPublisherSdk } from '../publisher/qnwx'
import { GameClubButton } from './GameClubButton'
import { PFToolModel } from './PFToolModel'
import { PlatformMiniGame } from './PlatformMiniGame'
import { platformObject } from './runtime'

declare module '@/framework/service' {
  interface Services {
    /** Lays the platform's club button over a node, while that shows. Only this edition has it. */
    gameClub: { cover(node: Node): void }
  }
}

/**
 * Makes this run the mini-game edition. Call it before the game starts, once `servers` and the platform are there.
 * `properties` replace the edition's own.
 */
export function installMiniEdition(properties: Partial<Properties> = {}): void {
  const all = { ...PlatformMiniGame.getProperties(), ...properties }
  chooseAdapter({ getAPIs: () => PlatformMiniGame.getAPIs(), getProperties: () => all })
  installPublisherSdk()
  provide('gameClub', () => ({
    cover: node => void (node.getComponent(GameClubButton) ?? node.addComponent(GameClubButton)),
  }))
  if (all.enabledUseRecordShare) provide('recorder', () => PFToolModel.getInstance() ?? startRecorder())
  GLOBAL.OnlineServer = true
  GLOBAL.ResourceUrl = servers.resources[0] + RESOURCE_PATH
  GLOBAL.GetServerListUrl = GLOBAL.GetAllServerDataUrl = servers.list + LIST_PATH
  WebClient.settings.send = sendThroughPlatform
  installAssets({ packages: { subpack: () => fetchPackage('subpack') } })
}

function startRecorder() {
  const model = new PFToolModel()
  model.connect()
  return model
}

/** The platform keeps a time-out of its own, and names a GET's type itself. */
function sendThroughPlatform(
  { url, method, data }: WebClient.WebRequest,
  done: (answer: HttpAnswer) => void,
) {
  PlatformCommon.request({
    url,
    method,
    data,
    ...(method === 'POST' && { header: { 'content-type': WebClient.FORM_TYPE } }),
    dataType: 'text',
    success: ({ statusCode, data }: { statusCode: number; data: unknown }) =>
      done(new HttpAnswer(statusCode, typeof data === 'string' ? data : JSON.stringify(data))),
    fail: () => done(new HttpAnswer(0)),
  })
}

const fetchPackage = (name: string) =>
  new Promise((success, reject) =>
    platformObject().fetchPackage?.({ name, success, fail: ({ errMsg }) => reject(new Error(errMsg)) }),
  )
