export { skillBookBonus } from './descriptions'
export { ItemBuildData } from './ItemBuildData'
export { ItemData } from './ItemData'
export { type BagEntry, ItemTittleType } from './Items'
