export * from './table'
export * from './uniform'
