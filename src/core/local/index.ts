export { LocalComponent } from './LocalComponent'
export { LOCAL } from './LocalManager'
export { levelText, withLevel } from './levels'
export { tip } from './tip'
