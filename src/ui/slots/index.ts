export * from './activityViews'
export * from './entries'
export { type Gate, isAt, isOpen, levelFromSetting } from './gate'
export { MainUiUnlockLv } from './unlockLevels'
