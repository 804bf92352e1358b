export { collectable, type MineFind, type MineRecipe, type MineRecord } from './Mine'
