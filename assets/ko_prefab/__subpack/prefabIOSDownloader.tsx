/*
 * Builds a small dialog that shows a gift and invites the player to the app, with GoToApp as its
 * component.
 */
import { Dialog } from '#/assets/kit'
import { OfferStage } from '#/assets/kit/offers'
import { prefab } from '@/engine'
import { GoToApp } from '@/features/offers/firstCharge/GoToApp'

export default prefab(() => (
  <Dialog name="GoToAppPanel" title="go_to_app_title" width={608} height={430}>
    <GoToApp />
    <OfferStage quality={3} y={-4} title="go_to_app_gift" text="go_to_app_text" picture="gift" />
  </Dialog>
))
