export { FWSMultiTouchComponent } from './FWSMultiTouchComponent'
export { MapViewport } from './MapViewport'
export type { MultiTouchHandlers, TouchPoint } from './TouchPoint'
