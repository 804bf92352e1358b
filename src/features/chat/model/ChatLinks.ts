/*
 * Builds a record that links to a map tile or to a battle report and posts it, as JSON, as a
 * 'link' message in the alliance channel. The tile methods choose only kind, caption and icon and
 * meet in `shareTile`, while the battle report fills its record itself. Both ways end in
 * `sendToAllianceChannel`, which hands the chat service a callback that shows the tip. Nothing is
 * kept between calls.
 */
import type { ChatShareLinkData } from '#/protocol/chat'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const { ChatRoomType, ChatShareLinkType, ChatShareLinkSubType: Kind } = GameDefine
type Place = ChatShareLinkData['p']

/** Posts cards into the alliance channel that lead to a tile or to a battle report. */
export class ChatLinks {
  sendChatLinkResouce(place: Place, type: number): void {
    this.shareTile(Kind.RES, place, GameTools.getResourceName(type), GameTools.getResourceIcon(type))
  }

  sendChatLinkMonster(place: Place, name: string, level: number, icon: string): void {
    this.shareTile(Kind.MONSTER, place, `LV${level}${name}`, icon)
  }

  sendChatLinkBoss(place: Place, name: string, icon: string): void {
    this.shareTile(Kind.BOSS, place, name, icon)
  }

  sendChatLinkAllianceBoss(place: Place, name: string, level: number, icon: string): void {
    this.shareTile(Kind.ASSEMBLE_BOSS, place, `LV${level}${name}`, icon)
  }

  sendChatLinkPlayer(
    place: Place,
    name: string,
    level: number,
    pid: string,
    tag?: string,
    avatar = '',
  ): void {
    // Level 12, tag "ABC" and name "Rex" give "LV12[ABC]Rex". Without a tag, or with an empty one,
    // the brackets go too: "LV12Rex".
    this.shareTile(Kind.PLAYER, place, `LV${level}${tag ? `[${tag}]` : ''}${name}`, avatar, pid)
  }

  sendChatLinkWorldSite(place: Place, name: string, icon: string): void {
    this.shareTile(Kind.WORLDSITE, place, name, icon)
  }

  /** `isw` is null for a scout's report. */
  sendChatLinkBattleMail(
    isw: boolean | null,
    fuid: string,
    mId: string | number,
    vsn: string,
    vsuid: string | number,
    icon: string,
  ): void {
    // The card leads to the report through its ids, not to a tile, so its place is all zeros.
    this.sendToAllianceChannel({
      t: ChatShareLinkType.BATTLE,
      st: Kind.BATTLE,
      p: { x: 0, y: 0, z: 0 },
      s: LOCAL.getText('102296'),
      icon: icon ?? '',
      fuid,
      vsuid,
      mId,
      vsn,
      isw,
    })
  }

  private shareTile(st: ChatShareLinkData['st'], p: Place, s: string, icon: string, pid?: string) {
    // Only player cards pass a `pid`. For the others it is undefined, and `JSON.stringify` leaves
    // the key out.
    this.sendToAllianceChannel({ t: ChatShareLinkType.POSITION, st, p, s, icon: icon ?? '', pid })
  }

  private sendToAllianceChannel(link: ChatShareLinkData) {
    const sent = () => UI.ShowTips(LOCAL.getNetMsgText('league_function_006'))
    service('chat').sendChatInfo(ChatRoomType.alliance, 'link', '', '', JSON.stringify(link), sent)
  }
}
