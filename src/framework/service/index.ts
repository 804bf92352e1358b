export * from './services'
export { singleton } from './singleton'
