export * from './camera'
export * from './layers'
export { WaterComponent } from './WaterComponent'
