/*
 * Adds the type of the lazily loaded `allianceScience` service to the framework's services.
 */
import type { AllianceScienceNet } from './AllianceScienceNet'

declare module '@/framework/service' {
  interface LazyServices {
    allianceScience: typeof AllianceScienceNet
  }
}
