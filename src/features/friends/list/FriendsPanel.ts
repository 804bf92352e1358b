import type { Friend } from '#/protocol/friends'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import { escapeRichText, Label } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { CONFIRM } from '@/ui/confirm/Questions'
import { agreeOnPrice } from '@/ui/confirm/spendGold'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { keepPlaces, leaveGap, type Places } from '../places'
import { FriendItem } from './FriendItem'

/** The list as the picker of a gift's recipient. */
interface Gift {
  fromKey?: 'crystal' | 'valentine'
  /** How many crystals. */
  sendNum?: number | string
}

const { ILumShareType, LumSharePoint, TPlayerGender } = GameDefine
const { sharetype_None, sharetype_Share } = ILumShareType

/** The player's friends. A tap opens a friend's card, or gives him what the panel was opened for. */
export class FriendsPanel extends BaseUI {
  static override readonly hears = hearing<FriendsPanel>({ Friend_Del: 'remove' })

  list!: EntryList

  private readonly asker = new Asker(this)
  private gift: Gift = {}
  private friends: Places<Friend> = []
  private shareType: GameDefine.ILumShareType = sharetype_None

  override onShow(para: [gift?: Gift]): void {
    super.onShow(para)
    this.gift = para[0] ?? {}
    const whyEmpty = this.gift.fromKey === 'valentine' ? '102327' : '102326'
    this.list.emptyNode.getComponentInChildren(Label)!.text = LOCAL.getText(whyEmpty)
    this.show(this.receivers)
    // Only now: whoever has closed them wants to use his list, also after a lost line.
    if (DATA.UserData.Friendings.size > 0) this.OpenFriendingPanel()
    service('share').LumShareSDKGetShareType(LumSharePoint.SP_NewFriendShare, sharetype_Share, type => {
      this.shareType = type
    })
  }

  override renew(): void {
    this.show(keepPlaces(this.friends, this.receivers))
  }

  /** A friend who is won meanwhile shows at the next opening, and so does the text of an empty list. */
  remove(lost: Pick<Friend, 'targetUid'>): void {
    this.show(leaveGap(this.friends, lost))
  }

  /** The friends among whom the player chooses. */
  private get receivers(): Friend[] {
    const all = [...DATA.UserData.Friends.values()]
    return this.gift.fromKey === 'valentine' ? all.filter(mayGetRoses) : all
  }

  private show(friends: Places<Friend>) {
    this.friends = friends
    this.list.show(friends, FriendItem, (row, friend) =>
      row.setData(friend, (uid, name) => this.choose(uid, name)),
    )
  }

  /** New friends are found in the power ranks. */
  AddFriend(): void {
    UI.OpenUI('PowerRankPanel')
  }

  OpenFriendingPanel(): void {
    UI.OpenUI('FriendingPanel')
  }

  OnShareClick(): void {
    if (this.shareType !== sharetype_Share) return tip('no_share_toast_001')
    service('share').LumShareSDKDoAction(LumSharePoint.SP_NewFriendShare, sharetype_Share, null, {
      success: () => tip('100136'),
      fail() {},
    })
  }

  private choose(uid: string, name: string) {
    const { fromKey, sendNum = 0 } = this.gift
    if (fromKey === 'valentine') UI.OpenUI('ActivityValentineGivePanel', uid)
    else if (fromKey === 'crystal') this.offerCrystals(uid, name, Number(sendNum))
    else UI.OpenUI('PlayerInfoPanel', uid)
  }

  private offerCrystals(friendUid: string, name: string, count: number) {
    const question = LOCAL.getText('crystal_001', escapeRichText(name), String(count))
    const ask = (_: number, agree: () => void) =>
      CONFIRM.ShowViewByRichText(question, LOCAL.getText('100114'), this, agree)
    const give = () =>
      this.asker
        .send(RequestId.SendCrystalToFriend, { friendUid, count })
        .always(({ data }) => data?.ret === 0 && tip('crystal_006'))
    agreeOnPrice(() => count, ask, give)
  }
}

const mayGetRoses = ({ playerInfo }: Friend) =>
  Boolean(playerInfo) && new PlayerInfo(playerInfo).gender !== TPlayerGender.Male
