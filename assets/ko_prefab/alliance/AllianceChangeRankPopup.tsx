/*
 * Lets the user pick one of four ranks for a member, with the member's card above the options and
 * a confirm button that calls the popup component.
 */
import { Dialog, Option, Options, Picture, TextButton } from '#/assets/kit'
import { MemberCard } from '#/assets/kit/alliance/members'
import { rankIconPath, rankNameId } from '@/data/alliance'
import { Layout, LayoutType, on, prefab, ref, Toggle } from '@/engine'
import { AllianceChangeRankPopup } from '@/features/alliance/members/AllianceChangeRankPopup'
import { MemberHeader } from '@/features/alliance/members/MemberHeader'

export default prefab(() => {
  const header = ref(MemberHeader)
  // Ranks count from 1 but the array from 0, so toggles[2] is the option named rank3, with the
  // name and icon of rank 3. toggles[0], rank 1, starts switched on whatever the member's present
  // rank, so the popup has to set the toggles if another should be chosen.
  const toggles = [1, 2, 3, 4].map(() => ref(Toggle))
  return (
    <Dialog name="AllianceChangeRankPopup" title="102625" width={510} fit={true}>
      <AllianceChangeRankPopup header={header} toggles={toggles} />
      <MemberCard ref={header} />
      <Options width={420}>
        <Layout type={LayoutType.Vertical} spacingY={10} fitHeight={true} />
        {toggles.map((toggle, i) => (
          <Option name={`rank${i + 1}`} ref={toggle} text={rankNameId(i + 1)} on={i === 0} width={420}>
            <Picture of={rankIconPath(i + 1)} size={48} right={16} />
          </Option>
        ))}
      </Options>
      <TextButton
        name="confirm"
        text="102626"
        size="l"
        width={280}
        onClick={on(AllianceChangeRankPopup, 'onSureChangeBtnClick')}
      />
    </Dialog>
  )
})
