export { BatchLayer } from './BatchLayer'
export { ManualBatchFactory } from './ManualBatchFactory'
export { ManualBatchUtils } from './ManualBatchUtils'
export type { SimulationSprite } from './SimulationSprite'
