import type { PushOf, ReplyOf } from '#/protocol'
import type { ActivityPlace, TargetChange } from '#/protocol/activities'
import type { Id } from '#/protocol/core'
import type { Exchange } from '#/protocol/exchanges'
import type { Rally } from '#/protocol/rallies'
import type { Reward } from '#/protocol/rewards'
import type { ShareCounts } from '#/protocol/shareActivities'
import type { WarehouseRecord } from '#/protocol/warehouse'
import type { ChatInfoData } from '@/features/chat/model/ChatInfoData'
import type { RowOf } from '../../table'
import type { HospitalCellState } from '../armies'
import type { GiftShopTabType, GiftType } from '../offers'

declare module '@/framework/messages' {
  interface MessageData extends MvcPayloads, SubPackPayloads {}
}

/**
 * What the shared messages carry. Don't add to this list: a feature declares a payload in `MessageData`, in its own
 * folder, and may narrow one of these there. Every receiver has seen a message when its send returns, so some of
 * them ask: the receiver writes the answer into the data.
 */
interface MvcPayloads {
  // Boot and login
  /** Sent false. The receiver sets true when it takes over. */
  RESOURCE_LOAD_COMPLETE: boolean
  /** How far the loading is, 0 to 1. */
  UPDATE_PROGRESS: number
  MVC_SHOW_LOADING_PROGRESS: boolean
  MVC_SET_LOADING_TEXT: string

  // Shop and payment
  /** The item's row of the table "item"; packs of coins and experience have none. */
  GOLD_BUY_ITEM_SUC: RowOf<'item'> | undefined
  /** Sent true. An open gift panel sets false, and then gives the item away itself. */
  IS_SEND_ROSE_ALIVE: { can: boolean; itemId: number; amount: number }
  MVC_PAY_EXCHANGE_RESULT: { exchangeId: number; isSuc: 0 | 1; reward?: Reward }
  MVC_EXCHANGE_DYNAMIC_UPDATE: GiftType
  /** Without a tab the shop refreshes, and closes when no offer is left. */
  MVC_GIFT_SHOP_TAB_UPDATE: { tabType?: GiftShopTabType }
  /** A cell of the growth road, or a hero skill's item id. */
  MVC_GROW_ROAD_CELL_CLICK: Id
  GROW_ROAD_CELL_STATE_CHANGE: number

  // Heroes, equipment and the hospital
  MVC_HERO_SKIN_REFRESH: PushOf<'PUSH_HERO_SKIN_CHANGE'>
  /** A hero skill's item id. */
  ITEM_CLICK_CHANGE: Id
  MVC_ARMY_EQUIP_INSTALL_ITEM: { id: Id }
  MVC_ARMY_EQUIP_INSTALL_ITEM_CLCIK: { id: Id }
  MVC_ARMY_EQUIP_PRODUCT_ITEM_CLCIK: { id: Id }
  MVC_ARMY_EQUIP_TURN_ITEM_CLCIK: { id: Id }
  /** Empty, or the slot that was just filled or emptied. */
  MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH: {
    isEquipOn?: 1
    isEquipOff?: 1
    armyType?: number
    pos?: number
    itemId?: Id
  }
  /** The queue that was tapped; the cell that offers a further one has no id. */
  MVC_HOSPITAL_SEL: { id: Id | null; state: HospitalCellState }

  // Activities and quests
  MVC_ACTIVITY_SET_SOME_ACTIVITY: number
  /** The activity, its target, and the target's new state. */
  MVC_ACTIVITY_STATE_UPDATE: TargetChange
  MVC_ACTIVITY_VALENTINE_MINI_RANK: ActivityPlace[]
  /** The winning slot of each spin, and the rewards. The open wheel sets `isSeen`, and shows them when it stops. */
  MVC_CASINO_TURN_RESULT: { indexArr: number[]; rewardArr: Reward[]; isSeen: boolean }
  /** The quest's place in the daily list. */
  MVC_UPDATE_DAILY_QUEST: number
  MVC_UPDATE_DAILY_QUEST_ANIM: number
  /** Counts from 1: one more than the box's place in the stored list. */
  MVC_DAILY_QUEST_BOX_UPDATE: number

  // Mail and battle reports
  MVC_SHOW_ATTACK_MONSTER_MAIL_TIPS: Id
  MVC_SHOW_Assembly_MAIL_TIPS: Rally
  MVC_BATTLE_MAIL_SHARE_VS_NAME: string
  MVC_BATTLE_MAIL_SHARE_ICON: string
  MVC_BATTLE_MAIL_SHARE_VSUID: string
  ALLIANCE_ROLE_CHALLENGE_RESULT: ReplyOf<'ALLIANCE_PVP'>

  // Warehouse and mining
  /** Where an army was dropped. */
  MVC_WareHouseCell_Move: { pos: { x: number; y: number }; armydata: unknown }
  /** The touched army, or the empty text. */
  MVC_WareHouseCell_Touch: Id
  MVC_WareHouseData: WarehouseRecord
  /** The tapped row of the mining panel. */
  MVC_StrengthenItemSel: { mdata?: { id: number } | null }
  MVC_StrengthenItemExchangeAdd: Exchange
  MVC_StrengthenItemExchangeUpdate: Exchange

  // Platform and development
  /** What the platform tells of the app's return to the front, or of its leaving. */
  MVC_AppOnShow: unknown
  MVC_AppOnHide: unknown
  /** Whether there is a video. */
  MVC_Record_OnStop: boolean
  DEBUG_HIDE_MAINUI: boolean
  DEBUG_HIDE_SCENE: boolean
  DEBUG_HIDE_ALL: boolean
}

/** A method of the receiver to call, and what it returned; an unknown method leaves no result. */
interface Call {
  name: string
  args: readonly unknown[]
  result?: unknown
}

/** Payloads of messages whose receivers may load late. Give each answer a default, since there may be no receiver. */
interface SubPackPayloads {
  SUBPACK_SAMPLE: { other?: unknown }
  /** The activity's id. The receiver sets 0. */
  SUBPACK_ACTIVITY_EVERYDAY_REWARD: Id
  SUBPACK_ACTIVITY_EVERYDAY_UPDATE: Partial<ShareCounts>
  SUBPACK_ACTIVITY_VALENTINE_ALLSEVER_RANK: { id: Id; tttype: 0 | 1 }
  SUBPACK_BIND_ACCOUNT_AFTER_PUSH: PushOf<'PUSH_BIND_ACCOUNT'>
  /** Answers whether there is unread private chat. */
  SUBPACK_CHAT_CHECK_UNREADUSERINFO: { result?: boolean }
  SUBPACK_CHAT_CONTROLLER_CALL: Call
  SUBPACK_CHAT_CONTROLLER_SET:
    | { name: 'CurOpenChatViewUid'; value: string }
    | { name: 'HasRequestUserList'; value: boolean }
  /** Answers with the lines of the world chat. */
  SUBPACK_CHAT_GET_WORLD_CHAT_LIST: { list: ChatInfoData[] }
  SUBPACK_NEW_CHAT_GET_WORLD_CHAT_LIST: { list: ChatInfoData[] }
  SUBPACK_NEW_CHAT_WXINTERFACE_CALL: Call
}
