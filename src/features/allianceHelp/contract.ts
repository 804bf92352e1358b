import type { allianceHelp } from './allianceHelp'

declare module '@/framework/service' {
  interface LazyServices {
    allianceHelp: typeof allianceHelp
  }
}
