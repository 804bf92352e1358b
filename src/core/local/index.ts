export { CPN_TYPE, LocalComponent } from './LocalComponent'
export { LOCAL, LocalManager } from './LocalManager'
export { LANGUAGES } from './languages'
export { levelText, withLevel } from './levels'
