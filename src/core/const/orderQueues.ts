export enum OrderQueueType {
  /** The hospital heals the unit `orderId`. */
  Hospital = 1,
  /** A piece of equipment is being upgraded. */
  Equipment = 2,
}
