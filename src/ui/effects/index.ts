export { EffectPlay } from './EffectPlay'
export { EffectTitlePrefab } from './EffectTitlePrefab'
export { turnCard } from './turnCard'
