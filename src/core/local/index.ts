export { CPN_TYPE, LocalComponent } from './LocalComponent'
export { LOCAL, LocalManager } from './LocalManager'
export { LANGUAGES } from './languages'
