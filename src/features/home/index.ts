export { announceNewLevel } from './merging/announceNewLevel'
export { checkScienceLimit } from './merging/scienceLimit'
export { confirmCancelTraining } from './units/cancelTraining'
export { canHealByVideo, countVideo } from './units/videoHealing'
