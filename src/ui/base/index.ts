export { AnsweringUI } from './AnsweringUI'
export { BaseUI } from './BaseUI'
export { ButtonPlaySound } from './ButtonPlaySound'
export { ReceivingUI } from './ReceivingUI'
