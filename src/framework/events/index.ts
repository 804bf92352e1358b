export { EVENT, EventCenter, type EventValues } from './EventCenter'
