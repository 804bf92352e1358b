export { UI, UIManager, UITYPEPOP } from './UIManager'
