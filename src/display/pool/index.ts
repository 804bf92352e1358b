export * as FWSNodePool from './FWSNodePool'
