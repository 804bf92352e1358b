// What the account hub shares with the profile page.
export { OwnCard } from './dialog/OwnCard'
