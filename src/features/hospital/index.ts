export { nextHospitalQueuePrice } from './queuePrice'
