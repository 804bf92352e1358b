/*
 * Gathers the tools under one import, and loading it also sets two of them on the global object.
 */
import * as FWS2DUtils from './FWS2DUtils'
import * as FWSTool from './FWSTool'

export { EngineCompat } from './EngineCompat'
export * from './FWSTool'
export { GetCompentToAdd } from './GetCompentToAdd'
export { IntervalCallbackAction } from './IntervalCallbackAction'
export { NumUtil } from './NumUtil'
export { type AllOf, takeFields, takeMethods } from './parts'
export { GetRandomNum } from './randomNumbers'
export * from './SetPosition'
/**
 * FWSTool's members are thus reachable both singly and through its namespace.
 */
export { FWS2DUtils, FWSTool }

// For the developer's console.
Object.assign(globalThis, { FWSTool, FWS2DUtils })
