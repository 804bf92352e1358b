// What a feature needs to open panels and to write its own. Panels themselves are loaded when they open, so nothing
// here imports one.
export { tip } from '@/core/local'
export { AnnouncingUI, BaseUI, hasBackKey, keepChoices } from './base'
export { CONFIRM, type Question } from './confirm/Questions'
export { agreeOnPrice, confirmGold, hasGold } from './confirm/spendGold'
export { LoadManager, UILoadersDelegate, UIManagerLoaders } from './loading'
export { addToCanvas, showEffect, UI, UIManager, UITYPEPOP } from './manager'
export * from './panels'
