/*
 * Draws one character from its entry and decides on the current mark and the delete button.
 * `UpdateData` stores the entry, has `show` write the texts and then sets the marks. `show` alone
 * stores nothing, so `onDeletePlayerClick` needs an earlier `UpdateData`.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { ServerData } from '@/data/player/ServerData'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'

/**
 * Compares as numbers, so a uid that arrives as text still matches.
 */
export const isLoggedIn = ({ Uid }: ServerData): boolean => Number(Uid) === DATA.UserData.UID

/** The row of one character. */
export class UserServerItem extends ComponentBase {
  Icon!: Avatar
  LabName!: Label
  LabLevel!: Label
  LabServer!: Label
  UnionIconNode!: Node
  currMark: Node | null = null
  BtnDelete: Node | null = null

  ServerData?: ServerData

  /** A character can be deleted only by one of the same union kind: `imUnion` is that of the one who plays. */
  UpdateData(entry: ServerData, imUnion = false): void {
    this.ServerData = entry
    this.show(entry.serverNickName, entry.Level, entry.Id, entry.PlayerInfo.getDisplayAvatarUrl())
    const isUnion = entry.IsUnion === 1
    this.UnionIconNode.active = isUnion
    if (this.currMark) this.currMark.active = isLoggedIn(entry)
    // Rows without a delete button end here.
    if (!this.BtnDelete) return
    // Uid 0 means that no character exists yet, so there is nothing to delete. If uid 5 plays, an
    // entry with uid 7 passes this test, while those with 5 and 0 fail.
    const isOther = entry.Uid !== 0 && !isLoggedIn(entry)
    this.BtnDelete.active =
      isOther && isUnion === imUnion && DATA.UserData.FunctionOn(GameDefine.FunctionKey.DeleteServer)
  }

  show(name: string, level: number, serverId: number | undefined, avatar: string): void {
    this.LabName.text = name
    this.LabLevel.text = LOCAL.getText('delete_char005', level).trimStart()
    this.LabServer.text = `${LOCAL.getText('110081')}S${serverId}`
    this.Icon.show(avatar)
  }

  onDeletePlayerClick(): void {
    UI.OpenUI('CharacterDeletePanel', this.ServerData!)
  }
}
