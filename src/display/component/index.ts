export { DialogContentComponent, type DialogFrame } from './DialogContentComponent'
export { FWSComponent } from './FWSComponent'
