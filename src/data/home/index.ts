export { ArmyData, ArmyState } from './ArmyData'
export { BuildingData } from './BuildingData'
export type { HomeItemPoint } from './HomeCells'
export { PointData, type PTData } from './PointData'
