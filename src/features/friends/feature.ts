import { type Described, describePanels, OpenAnime } from '@/ui/panels'

const panels = describePanels({
  FriendPowerPanel: 'ui/FriendPowerPanel',
  FriendsPanel: { prefab: 'ui/FriendsPanel', openAnime: OpenAnime.None },
  FriendingPanel: { prefab: 'ui/FriendingPanel', openAnime: OpenAnime.None },
  AddFriendContentPanel: { prefab: 'ui/AddFriendContentPanel', openAnime: OpenAnime.None },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
