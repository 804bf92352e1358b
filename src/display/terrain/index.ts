export { TerrainLayer, TerrainTileFlags } from './TerrainLayer'
export * from './tiles'
