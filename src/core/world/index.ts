// The world map's rules that client and server share.
export { MarchState, MarchType, MONSTER_MODELS, ThroneType, WorldMapEntityType } from '../const/world'
export * from './flight'
export * from './grid'
export * from './shield'
export * from './Terrain'
