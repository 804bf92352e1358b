export { HealOrders, healProgress, healQueues, healTimeLeft } from './HealOrders'
export { nextHospitalQueuePrice } from './queuePrice'
