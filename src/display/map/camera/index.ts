export { FWSMultiTouchComponent } from './FWSMultiTouchComponent'
export type { MultiTouchHandlers, TouchPoint } from './TouchPoint'
