/*
 * Lists the account's characters and lets the player switch, delete or begin anew. Each showing
 * fetches the characters, stores them in `DATA.UserData` and rebuilds all rows from there; a
 * `CharacterListUpdate` event takes the same path. The list of all servers is fetched separately,
 * and only while the user data has none.
 */
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { DATA, GLOBAL } from '@/data'
import { instantiate, type Node, type TouchEvent } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { HttpUtils, WebClient } from '@/framework/http'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { gameAddress } from '../addresses'
import { askToChange } from './askToChange'
import { isNativeApp } from './changeServer'
import { isLoggedIn, UserServerItem } from './UserServerItem'

declare module '@/framework/events' {
  interface EventValues {
    /** The list of the account's characters has been fetched. */
    CharactersListed: []
  }
}

const USUAL_LIMIT = 3

/**
 * The setting is text: "5" gives 5, and a missing or unreadable value gives the usual 3.
 */
function characterLimit(): number {
  const limit = Number.parseInt(GameTools.getDataConfigData(SETTING.mostCharacters), 10)
  return Number.isNaN(limit) ? USUAL_LIMIT : limit
}

/** The account's characters on all servers: the player switches to one, deletes one or begins another. */
export class ChooseServerPanel extends BaseUI {
  static override readonly hears = hearing<ChooseServerPanel>({ CharacterListUpdate: 'getUserServerData' })

  Content!: Node
  /** Templates of the rows. */
  myServerItem!: Node
  newServerItem!: Node
  waitSign!: Node

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.getUserServerData()
    if (DATA.UserData.ServerList.length === 0) getAllServerData()
  }

  onServerItemClick({ currentTarget }: TouchEvent): void {
    const entry = currentTarget.getComponent(UserServerItem)!.ServerData!
    if (isLoggedIn(entry)) return tip('110043')
    // The id is taken as present, since the fallback address is built from it when the entry
    // brings no `Url`.
    const serverId = entry.Id!
    askToChange(
      { serverId, uid: entry.Uid, url: entry.Url || gameAddress(serverId), isUnion: entry.IsUnion },
      this.asker,
    )
  }

  onChangeServerClick(): void {
    UI.OpenUI('ServerListPanel')
  }

  /**
   * The user data takes the answer even if the panel has closed meanwhile; everything after that
   * needs the live panel. An answer without data removes the wait sign but leaves the rows as they
   * were.
   */
  getUserServerData(): void {
    const user = DATA.UserData
    NET.send(RequestId.GET_USER_SERVERLIST, isNativeApp() ? { isApp: 1 } : {}, ({ data }) => {
      if (data) user.UpdateUserServerList(data)
      if (!this.isLive()) return
      this.waitSign.active = false
      if (data) this.InitView()
      EVENT.emit('CharactersListed')
    })
  }

  private InitView() {
    const characters = DATA.UserData.UserServerList
    // True when the character now logged in is a union one. Every row gets it, to set its own
    // entry against.
    const imUnion = characters.some(entry => isLoggedIn(entry) && entry.IsUnion === 1)
    // Clears the rows of the last fetch, which would otherwise appear twice. The templates must
    // therefore stand outside `Content`.
    this.Content.destroyChildren()
    for (const entry of characters) {
      const row = this.addRow(this.myServerItem)
      row.name = String(entry.Id)
      row.getComponent(UserServerItem)!.UpdateData(entry, imUnion)
    }
    // Union characters don't count towards the limit. With a limit of 3, two ordinary and two
    // union characters still leave room for a new one; a third ordinary one removes the row.
    if (characters.filter(entry => entry.IsUnion !== 1).length < characterLimit())
      this.addRow(this.newServerItem)
    // Runs after the rows are added, so that their buttons are included.
    this.AddBtnSound()
  }

  private addRow(template: Node): Node {
    const row = instantiate(template)
    // The templates are hidden, and a copy starts out hidden too.
    row.active = true
    this.Content.addChild(row)
    return row
  }
}

/**
 * Needs no live panel, as it only fills the user data. After a failed request the list stays
 * empty, so the next showing asks again.
 */
function getAllServerData() {
  const user = DATA.UserData
  const address = HttpUtils.addTimespan(GLOBAL.GetAllServerDataUrl, true)
  WebClient.get(address, { platform: PlatformCommon.platformSID }, ({ ok, text }) => {
    if (ok) user.UpdateServerList(GameTools.JSON_PARSE(text)?.serverList)
  })
}
