export { TerrainLayer } from './TerrainLayer'
export * from './tiles'
