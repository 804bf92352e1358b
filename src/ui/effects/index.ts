export { EffectPlay } from './EffectPlay'
export { EffectTitlePrefab } from './EffectTitlePrefab'
