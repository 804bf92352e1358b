export {
  EVENT,
  EventCenter,
  type EventName,
  type EventValues,
  type KnownEvent,
  type SharedEvents,
  type ValuesOf,
} from './EventCenter'
export { type Hears, hear, hearing, hearNoMore } from './hear'
