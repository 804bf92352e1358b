export { addToCanvas } from './canvasSlot'
export { showEffect } from './showEffect'
export { UI, UIManager, UITYPEPOP } from './UIManager'
