import { type Described, describePanels } from '@/ui/panels'

const panels = describePanels({
  AirDropPanel: '__subpack/AirDropPanel',
  AirDropExchangePanel: '__subpack/AirDropExchangePanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
