// What many pictures share, in one import.
export * from './marks' // key(), flag(), coin(), heart(), dish()
export * from './masonry' // line(), plate(), walls(), windows(), door(), vault(), spire()
export * from './paints' // PAINT
