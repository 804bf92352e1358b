import { RequestId } from './RequestId'
import { ResponseId } from './ResponseId'

/** How many requests may wait for their replies, all ids together. */
export const MSG_QUEUE_MAX = 50

export interface MsgIdSetting {
  /** How many requests of the id may wait; 0 for any number. */
  limitCount: number
  /** At the limit the new request takes the place of the newest one waiting, instead of being refused. */
  keepLast?: boolean
}

const DEFAULT: MsgIdSetting = { limitCount: MSG_QUEUE_MAX }
const UNLIMITED: MsgIdSetting = { limitCount: 0 }
const NEWEST_ONLY: MsgIdSetting = { limitCount: 1, keepLast: true }

const settings = new Map<number, MsgIdSetting>([
  [RequestId.LOGIN, UNLIMITED],
  [RequestId.HEART, UNLIMITED],
  [RequestId.PostChatMsg, UNLIMITED],
  [RequestId.BuyEnergry, UNLIMITED],
  [RequestId.UpdatePlayerInfo, UNLIMITED],
  [RequestId.ClickSharebox, NEWEST_ONLY],
  [RequestId.CHANGE_NICK_NAME, UNLIMITED],
  [RequestId.ShakeMoneyTreeData, UNLIMITED],
  [RequestId.GET_MY_CASTLE_FACE, UNLIMITED],
  [RequestId.GET_WORLD_INFO, NEWEST_ONLY],
  [RequestId.ALLIANCE_CHANGE_NOTICE, UNLIMITED],
  [RequestId.WORLD_SITE_CHANGENAME, UNLIMITED],
  [RequestId.ALLIANCE_CREATE, UNLIMITED],
  [RequestId.ALLIANCE_CHECK_NAME_CANUSE, UNLIMITED],
  [RequestId.ALLIANCE_CHECK_TAG_CANUSE, UNLIMITED],
  [RequestId.ALLIANCE_CHANGE_INFO, UNLIMITED],
  [1109, UNLIMITED], // an id that the client has no name for
  [RequestId.ALLIANCE_REVISE_NOTICE, UNLIMITED],
  [RequestId.ALLIANCE_CHANGE_MANIFESTO, UNLIMITED],
])

/** They only ask for the player's state, and every login or panel asks again. One of a kind waits at a time. */
const FETCHES = new Set<number>([
  RequestId.GET_ShakeMoneyTreeData,
  RequestId.ALLIANCE_Assemblys,
  RequestId.ALLIANCE_AssemblyBattleRecored,
  RequestId.ALLIANCE_Assistances,
  RequestId.ALLIANCE_AssistanceRecored,
  RequestId.ALLIANCE_GET_INFO,
  RequestId.ALLIANCE_GET_HELPLIST,
  RequestId.ALLIANCE_GET_SCIENCE,
  RequestId.ALLIANCE_SCIENCE_INFO,
  RequestId.ALLIANCE_GET_TERRITORY,
  RequestId.Get_BuildBoxesData,
  RequestId.Get_Alliance_Chat_Reward_List,
  RequestId.Get_Alliance_Star_Task,
  RequestId.GetAllianceExchangesByTypeHandlerNew,
  RequestId.HERO_GET_DATA,
  RequestId.GET_SERVER_EXCHANGE,
  RequestId.GET_ACTIVITY_DATA,
  RequestId.GET_AIRDROP_INFO,
  RequestId.MAIL_GET_LIST,
  RequestId.ALLIANCE_SHOP,
  RequestId.GET_MY_CASTLE_FACE,
  RequestId.GET_WORLD_SITE_DATA,
  RequestId.GET_ALL_MY_MARCH_INFO,
])

export const isFetch = (id: number): boolean => FETCHES.has(id)

/** Each new connection sends its own, so they are never repeated on the next one. */
const PER_CONNECTION = new Set<number>([RequestId.LOGIN, RequestId.HEART, RequestId.LOGIN_OVER])

export const isPerConnection = (id: number): boolean => PER_CONNECTION.has(id)

/** The client sends them again and again by itself, most of all while the world map moves, and they change nothing. */
const STEADY = new Set<number>([RequestId.HEART, RequestId.GET_WORLD_INFO, RequestId.GET_TERRITORY_INFO])

export const isSteady = (id: number): boolean => STEADY.has(id)

/** Sent by the client on its own account: a refusal is of no interest to the player. */
const UNASKED = new Set<number>([
  ...FETCHES,
  ...PER_CONNECTION,
  RequestId.CHAT_CONNECT,
  RequestId.ErrorBuilds_In_Box,
  RequestId.GET_SHARE_TIMES,
  RequestId.GET_WORLD_INFO,
  RequestId.GetBindAppState,
  RequestId.LEAVE_WORLDMAP,
  RequestId.MAIL_READ,
  RequestId.MAIL_UNREAD,
  RequestId.NOTICE_REGIST,
  RequestId.ReadChatInfo,
  RequestId.RequestPrivateUsers,
  RequestId.SaveGuideStep,
  RequestId.SendPayToServer,
  RequestId.SendPayToServer_ios,
  RequestId.SET_SHARE_TIMES,
  RequestId.SetMaxItem,
  RequestId.SubmitPlatformProfile,
  RequestId.SyncAppPushToken,
])

export const isUnasked = (id: number): boolean => UNASKED.has(id)

/**
 * Each of these changes what the next one takes: it climbs a ladder of prices, or uses up what was free. A button can't
 * show the next price before the answer, so only one of a kind waits at a time, in whichever view.
 */
const IN_TURN = new Set<number>([
  RequestId.ACTIVITY_REVERSECARD_RESET,
  RequestId.ADD_WAREHOUSE_LATTICE,
  RequestId.ALLIANCE_BOSS_DONATE,
  RequestId.ALLIANCE_BUILDING_DONATE,
  RequestId.ALLIANCE_DOANTE_SCIENCE,
  RequestId.AUTO_COLLECT_GOLD_LEVEL_UP,
  RequestId.BuyEnergry,
  RequestId.BUY_WORLD_BOSS_ATTACK_COUNT,
  RequestId.CASINO_GET_REWARD,
  RequestId.CHANGE_NICK_NAME,
  RequestId.CHANGE_PROVINCE,
  RequestId.CHANGE_USER_GENDER,
  RequestId.DAILY_QUEST_REFRESH,
  RequestId.HERO_RECRUIT,
  RequestId.HERO_STAR_RISE,
  RequestId.LimitedShopRefresh,
  RequestId.MARCH_SPEED_UP,
  RequestId.ORDER_QUEUE_ADD,
  RequestId.PeaceShieldHandler,
  RequestId.ShakeMoneyTreeData,
  RequestId.UNLOCK_AREA_WAR,
])

export const isInTurn = (id: number): boolean => IN_TURN.has(id)

/**
 * Each of these takes something from the player, or sends his soldiers off: asked for twice, it costs him twice. So he can't
 * buy while one is unanswered. Not listed are the worker's jobs, each of which is done once, long after the tap; and a unit
 * that lands from the bag, since it isn't lost and the game also sends it by itself.
 */
const ORDERS = new Set<number>([
  ...IN_TURN,
  RequestId.ACTIVITY_REVERSECARD,
  RequestId.ACTIVITY_REVERSECARD_BUY,
  RequestId.ACTIVITY_VALENTINE_GIVE,
  RequestId.ALLIANCE_Assembly_Create,
  RequestId.ALLIANCE_Assembly_Join,
  RequestId.ALLIANCE_BUYSHOP,
  RequestId.ALLIANCE_CHANGE_INFO,
  RequestId.ALLIANCE_CREATE,
  RequestId.ALLIANCE_Defend,
  RequestId.ALLIANCE_HELP_MEMBER,
  RequestId.ALLIANCE_MOVE_ACCEPT,
  RequestId.ALLIANCE_PVP,
  RequestId.ALLIANCE_UPLEVEL_DONE,
  RequestId.ARMY_SPEED_ALL,
  RequestId.Build_Box_MERGE,
  RequestId.Build_Box_Resolve,
  RequestId.BUILD_BUILDING,
  RequestId.Build_ByBox,
  RequestId.BUILD_IN_MINE,
  RequestId.BUILD_ORDER,
  RequestId.COMPOSE_ARMY_EQUIP,
  RequestId.CONVERT_HERO_SKILL_BOX,
  RequestId.CRYSTAL_SendPayToServer,
  RequestId.DECOMPOSE_HERO_SKILL,
  RequestId.FAST_FINISH_DAILY_QUEST,
  RequestId.GET_CONVERT_REWARD,
  RequestId.GET_SHAREBOX_ACTIVITY_REWARD,
  RequestId.GoldBuyItem,
  RequestId.GoldGetWelcomeReward,
  RequestId.HelpAllianceExchangeHandler,
  RequestId.HERO_COMPOSE,
  RequestId.HERO_CONVERT_PATCH,
  RequestId.HERO_USE_EXP_ITEMS,
  RequestId.IMM_LEVEL_UP_INIT_ARMY_EQUIP,
  RequestId.INTERCEPT_AIRDROP_MARCH,
  RequestId.ITEM_DELETE,
  RequestId.ITEM_USE,
  RequestId.LEVEL_UP_INIT_ARMY_EQUIP,
  RequestId.LEVEL_UP_INSTALLED_HERO_SKILL,
  RequestId.LEVEL_UP_UNINSTALLED_HERO_SKILL,
  RequestId.Limit_Shop_Buy,
  RequestId.MARCH_WORLD_POINT,
  RequestId.MOVE_CITY_POSITION,
  RequestId.NBATTLE_START_PVE_OBSTACLE,
  RequestId.NewBuilding_ByItem,
  RequestId.ORDER_QUEUE_ALL_DONE,
  RequestId.ORDER_QUEUE_SPEED_UP,
  RequestId.PatchSynthesisSkin,
  RequestId.PUZZLE_ACTIVITY_REWARD,
  RequestId.RANDOM_HERO_TALENT,
  RequestId.RequestAllianceExchangeHandler,
  RequestId.Science_LevelUp,
  RequestId.SendCrystalToFriend,
  RequestId.SPEED_ARMY,
  RequestId.STARTA_PVE_OBSTACLE,
  RequestId.STUDY_HERO_SKILL,
  RequestId.THRONE_BUY_BUFF,
  RequestId.THRONE_CHANGE_SERVER_NAME,
  RequestId.UNDERSTAND_HERO_TALENT,
  RequestId.UNLOCK_ARMY_EQUIP_POS,
  RequestId.UNLOCK_HERO_TALENT_SLOT,
  RequestId.USE_PROP_SPEED_ARMY,
  RequestId.WORLDMAP_SCOUT,
  RequestId.WORLDMAP_SUPER_SCOUT,
])

/** A merge takes nothing, unless it also buys the building that the player has dropped on an equal one. */
export const isOrder = (id: number, params: object): boolean =>
  ORDERS.has(id) || ('isNew' in params && params.isNew === 1)

/** The player has already watched a video for these, so the server grants them also when he has played on elsewhere. */
const EARNED = new Set<number>([RequestId.VIDEO_GET_GOLD, RequestId.VideoRewardGet])

export const isEarned = (id: number): boolean => EARNED.has(id)

export function getSetting(id: number): MsgIdSetting {
  return settings.get(id) ?? DEFAULT
}

/**
 * Pushes of what many panels show, such as who may do what and how fast: after them all open panels are drawn anew, and
 * none has to hear of them. They are rare. What comes with every tap, such as coins, has events of its own. Levels and
 * researches come in pushes of many kinds: `PanelManager` hears their events instead.
 */
const FAR_REACHING = new Set<number>([
  ResponseId.PUSH_ACChargeLevel,
  ResponseId.PUSH_ALLIANCE_APPLY_ACCEPTED,
  ResponseId.PUSH_ALLIANCE_BUFF,
  ResponseId.PUSH_ALLIANCE_INFO,
  ResponseId.PUSH_ALLIANCE_INFO_CHANGE,
  ResponseId.PUSH_ALLIANCE_RANK_CHANGE,
  ResponseId.PUSH_BUFF,
  ResponseId.PUSH_HEADFRAMES_CHANGE,
  ResponseId.PUSH_HERO_SKIN_CHANGE,
  ResponseId.PUSH_HERO_SKIN_GET,
  ResponseId.PUSH_STATE,
  ResponseId.PUSH_USER_DATA_COMMON,
  ResponseId.PUSH_VIP_CHANGE,
])

export const isFarReaching = (id: number): boolean => FAR_REACHING.has(id)
