import { tables, toWire } from '#/content/tables'
import { GameServer } from '#/server/core/GameServer'
import { TABLE } from '@/core/table'
import { DATA, GLOBAL } from '@/data'
import { assets, loadScene, type Node, Prefab, Scene, stage } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { replaceService } from '@/framework/service'
import { RequestId } from '@/net/ids'
import '@/boot/features'

/** The canvas of the panels outlives all scenes. */
const PANELS = 'ko_prefab/ui/UICanvas'

/** What the server tells a player of this kind at his login. */
function loginReply(kind: string): Record<string, any> {
  let text = ''
  const session = new GameServer().connect({ send: frame => (text = JSON.parse(frame).d), close() {} })
  session.receive(JSON.stringify({ c: RequestId.LOGIN, o: '1', p: { token: `${kind}:bench` } }))
  return JSON.parse(text)
}

/** The Home scene of a ready-made player, without a connection. `change` may refurnish the island. */
export async function openHome(
  kind = 'finished',
  change: (reply: Record<string, any>) => void = () => {},
): Promise<Scene> {
  FWSEnv.DEBUG = false
  GLOBAL.skipsWelcome = true
  for (const [name, table] of Object.entries(tables)) TABLE.parseTable(toWire(table), name)
  replaceService('net', { send() {} })
  const reply = loginReply(kind)
  change(reply)
  DATA.UpdateServerTime(reply.serverTime)
  DATA.UserData.UpdateData(reply)
  const start = new Scene()
  start.addChild(
    await new Promise<Node>(take => assets.load(PANELS, Prefab, (_, canvas) => take(canvas!.instantiate()))),
  )
  stage.run(start)
  return new Promise((resolve, reject) =>
    loadScene('Home', (error, scene) => (scene ? resolve(scene) : reject(error))),
  )
}
