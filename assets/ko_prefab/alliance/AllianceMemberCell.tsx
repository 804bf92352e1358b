import { MemberPlate } from '#/assets/kit/alliance/members'
import { prefab } from '@/engine'

/** A member's row without groups and invitations. No panel of the game uses it alone. */
export default prefab(() => <MemberPlate name="AllianceMemberCell" />)
