export { EVENT, EventCenter, type EventValues } from './EventCenter'
export { type Hears, hear, hearNoMore } from './hear'
