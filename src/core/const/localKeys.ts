import type { ValueOf } from './ValueOf'

/** What the device remembers for each player. The stored key begins with the player's id. */
export const LocalDataKey = {
  /** Server time of the first login on this device. Here the player's id follows the key. */
  LoginDay: 'LoginDay',
  ShareRewardBox: 'ShareRewardBox',
  ShareRewardBoxCD: 'ShareRewardBoxCD',
  ShareRewardBoxTimes: 'ShareRewardBoxTimes',
  /** The day on which offer popups were last counted, and how many showed on it. */
  PopupGiftShowDay: 'PopupGiftShowDay',
  PopupGiftShowTime: 'PopupGiftShowTime',
  /** Server time until which an extra army reward waits, and its unlock row; 0 when there is none. */
  ExtraArmyRewardTime: 'ExtraArmyRewardTime',
  ExtraArmyRewardId: 'ExtraArmyRewardId',
  ChatBlockList: 'ChatBlockList',
  AutoFixBuilding: 'AutoFixBuilding',
  AutoFixArmy: 'AutoFixArmy',
  /** The day of the last visit to alliance science. */
  ClickAllianceScienceDay: 'ClickAllianceScienceDay',
  /** JSON text {time, num}: the last heal by video, and how many there were on that day. */
  ArmyItemVideo: 'ArmyItemVideo',
  /** With "_" and a player's id appended: server time until which that player can't be reported again. */
  ChatReportCD: 'ChatReportCD',
  /** {myLevel, monsterLevel} of the last won attack on a monster of groups 1 to 3. */
  SearchMonsterLevelWin: 'SearchMonsterLevelWin',
  ValentineAnimeShowDay: 'ValentineAnimeShowDay',
  /** 0 while the valentine animation may still show on that day. */
  ValentineAnimeShowState: 'ValentineAnimeShowState',
} as const
export type LocalDataKey = ValueOf<typeof LocalDataKey>

/** Settings of the device: 1 is on, 0 is off, and on when absent. */
export const UserSettingKey = {
  Music: 'USK_Music',
  Sound: 'USK_Sound',
  /** A building is picked up the moment it is touched. */
  EasyMove: 'USK_EasyMove',
  /** The main screen shows its VIP entry. */
  VipLock: 'VIP_LOCK',
} as const
export type UserSettingKey = ValueOf<typeof UserSettingKey>
