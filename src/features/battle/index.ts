export { askMarchTime } from './cards/marchTime'
export { coordinateLine, hasCoordinate, lootOf, TargetCard } from './cards/TargetCard'
export { NBattleModel } from './formation/NBattleModel'
