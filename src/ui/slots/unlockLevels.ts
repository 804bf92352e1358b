/** The player levels from which parts of the main screen show. */
export const MainUiUnlockLv = {
  topNode: 1,
  chat: 2,
  bagBtn: 3,
  mailBtn: 5,
  worldBtn: 5,
  hero: 6,
  vip: 6,
  alliance: 9,
  dailyQuestBtn: 10,
  leftIconsNode: 6,
  rightIconsNode: 4,
  rightIconsNode2: 6,
} as const
