export * from './camera'
export * from './layers'
