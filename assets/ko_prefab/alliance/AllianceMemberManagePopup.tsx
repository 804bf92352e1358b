import { Dialog, Line, TextButton } from '#/assets/kit'
import { MemberCard } from '#/assets/kit/alliance/members'
import { Node, on, prefab, ref } from '@/engine'
import { AllianceMemberManagePopup } from '@/features/alliance/members/AllianceMemberManagePopup'
import { MemberHeader } from '@/features/alliance/members/MemberHeader'

const HALF = 204

export default prefab(() => {
  const [header, chat, throne] = [ref(MemberHeader), ref(Node), ref(Node)]
  return (
    <Dialog name="AllianceMemberManagePopup" title="102598" width={510} fit={true} gap={14}>
      <AllianceMemberManagePopup header={header} chatBtn={chat} throneBtns={throne} />
      <MemberCard ref={header} />
      <TextButton
        name="chat"
        ref={chat}
        text="102173"
        icon="chat"
        color="blue"
        width={420}
        onClick={on(AllianceMemberManagePopup, 'onChatBtnClick')}
      />
      <Line ref={throne} height={62} gap={12}>
        <TextButton
          name="appoint"
          text="kingdom_021"
          color="blue"
          width={HALF}
          onClick={on(AllianceMemberManagePopup, 'onOfficialBtnClick')}
        />
        <TextButton
          name="gift"
          text="kingdom_034"
          color="blue"
          width={HALF}
          onClick={on(AllianceMemberManagePopup, 'onGiftClick')}
        />
      </Line>
      <Line height={62} gap={12}>
        <TextButton
          name="kick"
          text="102677"
          color="red"
          width={HALF}
          onClick={on(AllianceMemberManagePopup, 'onKickBtnClick')}
        />
        <TextButton
          name="changeRank"
          text="102678"
          color="blue"
          width={HALF}
          onClick={on(AllianceMemberManagePopup, 'onChangeRankBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
