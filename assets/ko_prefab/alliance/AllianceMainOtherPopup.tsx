/*
 * Lays out the page of an alliance: badge and facts, an introduction that can be edited, and
 * buttons for members, rankings and joining. The refs go both to AllianceMainOtherPopup and to the
 * elements they name, and taps come back to that component by method name. Saving the introduction
 * takes the same way, through onSave.
 */
import { Body, Box, Chip, Dialog, Inset, Line, Name, TextButton } from '#/assets/kit'
import { EditablePage } from '#/assets/kit/alliance/editable'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { AllianceMainOtherPopup } from '@/features/alliance/info/AllianceMainOtherPopup'
import { EditableText } from '@/features/alliance/info/EditableText'

/**
 * Common width of the header, the introduction and the button line. The line fills it exactly: 246
 * + 12 + 246 = 504, so a new width needs new button widths too.
 */
const WIDTH = 504

export default prefab(() => {
  // Spread into the popup component, so the keys are its prop names. The intro ref names an
  // EditableText, which EditablePage has to provide.
  const parts = {
    nameLabel: ref(Label),
    shortNameLabel: ref(Label),
    leaderNameLabel: ref(Label),
    powerLabel: ref(Label),
    memberNumLabel: ref(Label),
    icon: ref(Sprite),
    intro: ref(EditableText),
    applyBtn: ref(Node),
  }
  // Style of the three lines beside the badge. They start at 168, past the badge's right edge at 6
  // + 144 = 150, and end at 498 within 504. Their tops are 34 apart for a height of 32, and the
  // last ends at 118 + 32 = 150, inside the box's 156.
  const fact = { size: 23, width: 330, height: 32, left: 168, align: 'left' } as const
  return (
    <Dialog name="AllianceMainOtherPopup" title="102612" fit={true} gap={14}>
      <AllianceMainOtherPopup {...parts} />
      <Box width={WIDTH} height={156}>
        <AllianceBadge ref={parts.icon} size={144} left={6} y={8}>
          <Chip textRef={parts.shortNameLabel} y={-68} />
        </AllianceBadge>
        <Name ref={parts.nameLabel} size={34} width={330} left={168} top={0} align="left" />
        <Body ref={parts.leaderNameLabel} {...fact} top={50} />
        <Body ref={parts.powerLabel} {...fact} top={84} />
        <Body ref={parts.memberNumLabel} {...fact} top={118} />
      </Box>
      <Inset width={WIDTH} height={330}>
        <Name text="102639" top={12} />
        <EditablePage
          ref={parts.intro}
          width={WIDTH - 28}
          height={266}
          bottom={12}
          empty="defaultallianceintro"
          hint="102640"
          onSave={on(AllianceMainOtherPopup, 'onEditSureClick')}
        />
      </Inset>
      <Line height={62} gap={12}>
        <TextButton
          name="members"
          text="102628"
          color="blue"
          width={246}
          onClick={on(AllianceMainOtherPopup, 'onMemberListBtnClick')}
        />
        <TextButton
          name="rankings"
          text="102629"
          color="blue"
          width={246}
          onClick={on(AllianceMainOtherPopup, 'onRankListBtnClick')}
        />
      </Line>
      <TextButton
        name="apply"
        ref={parts.applyBtn}
        text="102617"
        size="l"
        width={300}
        onClick={on(AllianceMainOtherPopup, 'onJoinBtnClick')}
      />
    </Dialog>
  )
})
