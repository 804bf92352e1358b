import { tables, toWire } from '#/content/tables'
import { GameServer } from '#/server/core/GameServer'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { loadScene, type Scene } from '@/engine'
import { replaceService } from '@/framework/service'
import { RequestId } from '@/net/ids'

/** What the server tells a player of this kind at his login. */
function loginReply(kind: string): Record<string, any> {
  let text = ''
  const session = new GameServer().connect({ send: frame => (text = JSON.parse(frame).d), close() {} })
  session.receive(JSON.stringify({ c: RequestId.LOGIN, o: '1', p: { token: `${kind}:bench` } }))
  return JSON.parse(text)
}

/** The Home scene of a ready-made player, without a connection and without panels. `change` may refurnish the island. */
export async function openHome(
  kind = 'finished',
  change: (reply: Record<string, any>) => void = () => {},
): Promise<Scene> {
  for (const [name, table] of Object.entries(tables)) TABLE.parseTable(toWire(table), name)
  replaceService('net', { send() {} })
  replaceService('ui', { HomeMap: null, MainUINode: null, UICanvasNode: null })
  const reply = loginReply(kind)
  change(reply)
  DATA.UpdateServerTime(reply.serverTime)
  DATA.UserData.UpdateData(reply)
  return new Promise((resolve, reject) =>
    loadScene('Home', (error, scene) => (scene ? resolve(scene) : reject(error))),
  )
}
