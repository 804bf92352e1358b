export { TerrainLayer, TerrainTileFlags } from './TerrainLayer'
