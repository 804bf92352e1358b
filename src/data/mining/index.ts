export { COLLECTED, collectable, type MineFind, type MineRecipe, type MineRecord } from './Mine'
