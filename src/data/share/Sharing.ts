/*
 * Keeps the share points, the texts and pictures they draw from, and the boxes of friends who
 * answered. Each list that arrives replaces the old one whole, while a missing list changes
 * nothing. New boxes are stored first, then announced by an event, and outside the login a tip may
 * follow. The lookups compare through sameId, so callers may pass an id as number or text.
 */
import type { ShareBox, ShareGroup, SharePoint } from '#/protocol/share'
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { EVENT } from '@/framework/events'
import { serviceInUse } from '@/framework/service'
import { type LoginSteps, recordsOf, sameId } from '../store'
import { ShareBoxData } from './ShareBoxData'
import { ShareData } from './ShareData'
import { ShareGroupData } from './ShareGroupData'

/** Boxes whose new friends are announced. */
const COLLECTOR_BOX = 702
const REPAIR_BOX = 901

/** What can be shared from where, and who answered. */
export class Sharing {
  ShareDataList: ShareData[] = []
  ShareGroupList: ShareGroupData[] = []
  ShareBoxList: ShareBoxData[] = []
  /** How often each share point was used today; the share service counts. */
  ShareDailySum: Record<string, number> | null = null
  /** The army repair asks for videos instead of friends, so nobody is announced for it. */
  RepairByVideo = false

  UpdateShareData(list?: SharePoint[] | null): void {
    if (list) this.ShareDataList = recordsOf(list, 'updateShareData::data', data => new ShareData(data))
  }

  UpdateShareGroupData(list?: ShareGroup[] | null): void {
    if (list)
      this.ShareGroupList = recordsOf(list, 'updateShareGroupData::data', data => new ShareGroupData(data))
  }

  /** Tells the player who helped, unless the boxes only come from the login. */
  UpdateShareBoxList(list?: ShareBox[] | null, login = false): void {
    if (!list) return
    this.ShareBoxList = recordsOf(list, 'updateShareBoxList::data', data => new ShareBoxData(data))
    EVENT.emit(EventId.UpdateShareBox)
    // The tip is worked out from the stored list, so this must come after the assignment above.
    const tip = login ? null : this.helpTip()
    if (tip) serviceInUse('ui')?.ShowTips(tip)
  }

  private helpTip(): string | null {
    // A collector box with friends wins over the repair box. The length check also makes sure that
    // there is a last player to name below.
    const helper = this.ShareBoxList.findLast(
      box => sameId(box.Id, COLLECTOR_BOX) && box.PlayerList.length > 0,
    )
    if (helper) {
      // A box keeps its friends in the order of their first entry, so with the entries 1, 2, 1 the
      // tip names friend 2.
      const name = helper.PlayerList.at(-1)!.PlayerInfo.getDisplayName()
      const who = name ? LOCAL.getText('112161') + name + LOCAL.getText('112171') : LOCAL.getText('100520')
      return who + LOCAL.getText('100522')
    }
    // The repair box only has to exist; its list of friends may be empty.
    return !this.RepairByVideo && this.getShareBoxDataById(REPAIR_BOX) ? LOCAL.getText('100523') : null
  }

  getShareBoxDataById(id: number | string): ShareBoxData | undefined {
    return this.ShareBoxList.find(box => sameId(box.Id, id))
  }

  getShareDataById(id: number | string): ShareData | undefined {
    return this.ShareDataList.find(share => sameId(share.Id, id))
  }

  getShareDataByBoxId(boxId: number | string): ShareData[] {
    return this.ShareDataList.filter(share => sameId(share.ShareBoxId, boxId))
  }

  getShareDataByBoxTypeAndPara(type: number | string, para: number | string): ShareData | undefined {
    return this.ShareDataList.find(share => sameId(share.Type, type) && sameId(share.Para, para))
  }

  getShareGroupDataById(id: number | string): ShareGroupData | undefined {
    return this.ShareGroupList.find(group => sameId(group.Id, id))
  }

  static readonly login: LoginSteps = {
    shareBoxs: (user, list) => user.UpdateShareBoxList(list, true),
    share: (user, list) => user.UpdateShareData(list),
    share_group: (user, list) => user.UpdateShareGroupData(list),
  }
}
