import type { ThroneController } from './ThroneController'

declare module '@/framework/service' {
  interface Services {
    /** Loads with the throne's panels. */
    throne: ThroneController
  }
  interface LazyServices {
    /** Opens the formation screen for a march to the throne or a tower. */
    attackThrone: ThroneController['doAttack']
  }
}

declare module '@/framework/events' {
  interface EventValues {
    /** The rename dialog has a new name for the kingdom. */
    ChangeThroneName: [name: string]
  }
}
