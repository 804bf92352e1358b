export type { ArmyBoxRecord } from './ItemArmyData'
export { type BuildBoxRecord, ItemBuildData } from './ItemBuildData'
export { ItemData, type ItemRecord } from './ItemData'
export { type BagEntry, ItemTittleType } from './Items'
