import { tables, toWire } from '#/content/tables'
import { allTexts, LANGUAGES, type Language } from '#/content/texts'
import { RoomSession } from '#/server/chat/rooms/RoomSession'
import { GameServer } from '#/server/core/GameServer'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { assets, MemorySocket, setTimer } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, NET_MESSAGE, NetReciver, Reply, RequestId } from '@/net'
import { PFInterface } from '@/platform'
import { installStandInApp } from '@/platform/app/StandInApp'
import { StandInChat } from '@/platform/app/StandInChat'
import '@/boot/features'
import '@/net/pushes'

/** Gives panels the game's data, and a player on a game server of his own, without loading anything. */
export function startGame(language: Language, player: string): void {
  for (const [name, table] of Object.entries(tables)) TABLE.parseTable(toWire(table), name)
  // The private state that a download of the texts would fill.
  const column = LANGUAGES.indexOf(language)
  const texts = new Map(Object.entries(allTexts).map(([id, text]) => [id, text[column]]))
  Object.assign(LOCAL, { current: language, texts })
  installStandInApp({ account: player, language, address: 'http://game.local' })
  PFInterface.getInst()
  NetReciver.getInstance().Init()
  const account = player.includes(':') ? player : `${player}:gallery`
  const server = new GameServer()
  login(server, account, language)
  // The formations show only to a player with a city, from which his armies set out.
  DATA.UserData.updateWorldCoord({ x: 60, y: 530 }, 1)
  service('exchange').requestServerExchange()
  showHeads()
  globalThis.chatMgr = new StandInChat(
    () => account,
    () => chatLine(server),
  )
}

/** The gallery has no resource host, so the heads that players choose are taken from the game's own pictures. */
function showHeads() {
  const folder = 'headpic/'
  for (const path of assets.paths(folder))
    service('global').UserIconDic.set(path.slice(folder.length), assets.picture(path))
}

/** Opens when a sample calls `wxChat.init()`. */
function chatLine(server: GameServer) {
  const [client, end] = MemorySocket.pair()
  const session = new RoomSession(server, end)
  end.onmessage = ({ data }) => session.receive(data)
  return client
}

/** Requests go to a server in this page, without a wire between them. */
function login(server: GameServer, account: string, lang: Language) {
  const waiting = new Map<string, (reply: Reply) => void>()
  const session = server.connect({
    send(text) {
      const { c, o, s, d } = JSON.parse(text)
      const reply = new Reply(s, d)
      const answer = waiting.get(o)
      if (answer) answer(reply)
      else EVENT.emit(NET_MESSAGE, { c, s, d }, reply)
    },
    close() {},
  })
  const ask = (c: number, p: object | null | undefined, answer: (reply: any) => void) => {
    const o = String(waiting.size + 1)
    waiting.set(o, answer)
    session.receive(JSON.stringify({ c, o, p: p ?? {} }))
  }
  NET.send = (id, params, answer) =>
    ask(id as RequestId, params, reply => answer && setTimer(() => answer(reply)))
  ask(RequestId.LOGIN, { token: account, lang }, ({ data }) => DATA.UserData.UpdateData(data))
}
