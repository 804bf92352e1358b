import { type Described, describePanels } from '@/ui/panels'

const panels = describePanels({
  ShareRewardBox: 'share/ShareRewardBox',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
