export { BaseUI } from './BaseUI'
export { ButtonPlaySound } from './ButtonPlaySound'
