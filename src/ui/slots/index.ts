export * from './activityViews'
export * from './entries'
export { type Gate, isAt, isOpen, levelFromSetting, levelOf } from './gate'
export { MainUiUnlockLv } from './unlockLevels'
