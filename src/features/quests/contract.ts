/*
 * Types the `quests` entry of the service registry by merging into Services.
 */
import type { QuestController } from './QuestController'

declare module '@/framework/service' {
  interface Services {
    quests: QuestController
  }
}
