import { tables, toWire } from '#/content/tables'
import { allTexts, LANGUAGES, type Language } from '#/content/texts'
import { GameServer } from '#/server/core/GameServer'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FWSAssertCaches } from '@/display/assets'
import { catalogueOf, installAssets } from '@/engine'
import { EVENT } from '@/framework/events'
import { replaceService, service } from '@/framework/service'
import { NET_MESSAGE, NetReciver, Reply, RequestId } from '@/net'
import '@/boot/features'
import '@/net/pushes'

/** Brings the game's data, and a player on a game server of his own, into this page. Needs no clock. */
export async function startGame(language: string, player: string): Promise<void> {
  const pictures = await fetch('/art/manifest.json')
  installAssets({ pictures: catalogueOf(await pictures.json(), '/art/') })
  const { default: cell } = await import('#/assets/ko_prefab/item/PropItem')
  FWSAssertCaches.PrefabCaches.set('ko_prefab/item/PropItem', cell)
  for (const [name, table] of Object.entries(tables)) TABLE.parseTable(toWire(table), name)
  speak(language as Language)
  NetReciver.getInstance().Init()
  login(player)
}

/** Sets the private state that a download of the texts would fill. */
function speak(language: Language) {
  const column = LANGUAGES.indexOf(language)
  const texts = new Map(Object.entries(allTexts).map(([id, text]) => [id, text[column]]))
  Object.assign(LOCAL, { current: language, texts })
}

/** A line without a wire: the answer is there before `send` returns. */
function login(account: string) {
  const waiting = new Map<string, (reply: Reply) => void>()
  const session = new GameServer().connect({
    send(text) {
      const { c, o, s, d } = JSON.parse(text)
      const reply = new Reply(s, d)
      const answer = waiting.get(o)
      if (answer) answer(reply)
      else EVENT.emit(NET_MESSAGE, { c, s, d }, reply)
    },
    close() {},
  })
  const send = (c: number, p?: object | null, answer?: ((reply: any) => void) | null) => {
    const o = String(waiting.size + 1)
    waiting.set(o, answer ?? (() => {}))
    session.receive(JSON.stringify({ c, o, p: p ?? {} }))
  }
  replaceService('net', { send } as any)
  service('net').send(RequestId.LOGIN, { token: account }, ({ data }) => {
    if (data) DATA.UserData.UpdateData(data)
  })
}
