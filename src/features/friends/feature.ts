/*
 * Hooks the friends feature into the program as the module loads: the visit service, three panels
 * and a button on the main screen. The button stands there only while friend requests wait, and a
 * tap on it opens their panel.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { provide } from '@/framework/service'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { FriendVisit } from './FriendVisit'
import type { FriendsPanel } from './list/FriendsPanel'
import type { AddFriendContentPanel } from './requests/AddFriendContentPanel'
import type { FriendingPanel } from './requests/FriendingPanel'
import { showLastAsker } from './showLastAsker'

// The key has to be the one that `contract.ts` declares.
provide('friendVisit', () => new FriendVisit())

const panels = describePanels({
  FriendsPanel: panel<FriendsPanel>({
    prefab: 'ui/FriendsPanel',
    openAnime: OpenAnime.None,
    isSnapshot: true,
  }),
  FriendingPanel: panel<FriendingPanel>({
    prefab: 'ui/FriendingPanel',
    openAnime: OpenAnime.None,
    isSnapshot: true,
  }),
  AddFriendContentPanel: panel<AddFriendContentPanel>({
    prefab: 'ui/AddFriendContentPanel',
    openAnime: OpenAnime.None,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  friendsBtn: {
    slot: 'lowerRight',
    order: 10,
    icon: showLastAsker,
    text: '102322',
    when: () => DATA.UserData.Friendings.size > 0,
    // No condition of its own is needed: `when` already ties the button to waiting requests, so
    // there is something to answer whenever it shows.
    redPoint: () => true,
    events: [EventId.Friending_Update, EventId.Friending_Del],
    onTap: () => UI.OpenUI('FriendingPanel'),
  },
})
