// What the account hub shares with the profile page.
export { chooseCity, provinceName } from './dialog/changeCity'
export { copyPlayerId } from './dialog/copyPlayerId'
