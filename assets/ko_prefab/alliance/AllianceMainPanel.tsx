/*
 * Lays out the alliance's main dialog: a header with badge, facts and mail, then a notice, a star
 * task strip and a masked grid of functions, and three buttons at the bottom. The parts are tied
 * together by refs as well as to AllianceMainPanel: the notice gets the grid's node to push, the
 * star task gets the notice, and the mail button calls the grid's component. The holder for the
 * settings is added last, once the dialog's root exists.
 */
import {
  Box,
  Dialog,
  FILL,
  IconButton,
  Line,
  Name,
  Picture,
  type PictureName,
  Quiet,
  TextButton,
  Underneath,
  Value,
} from '#/assets/kit'
import {
  Functions,
  GRID_HEIGHT,
  Notice,
  STRIP_HEIGHT,
  StarTask,
  WIDTH,
} from '#/assets/kit/alliance/mainParts'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { GameDefine } from '@/core/const'
import { Label, Mask, Node, on, prefab, type Ref, ref, Sprite } from '@/engine'
import { AllianceMainPanel } from '@/features/alliance/main/AllianceMainPanel'
import { FunctionGrid } from '@/features/alliance/main/FunctionGrid'
import { NoticeBoard } from '@/features/alliance/main/NoticeBoard'
import { StarTaskStrip } from '@/features/alliance/main/StarTaskStrip'

/**
 * Height of the top box and also the start of what lies below it. The notice and the star task
 * both begin here, and the grid begins STRIP_HEIGHT further down, so changing this one number
 * moves all three.
 */
const HEADER = 184

export default prefab(() => {
  // All of these are spread into AllianceMainPanel under the same names. Notice, starTask and grid
  // name components that sit on the imported parts, not plain labels or nodes.
  const parts = {
    LabAllianceName: ref(Label),
    LabAllianceBoss: ref(Label),
    LabPower: ref(Label),
    LabMember: ref(Label),
    AllianceIcon: ref(Sprite),
    AllianceSettingNode: ref(Node),
    mailNode: ref(Node),
    notice: ref(NoticeBoard),
    starTask: ref(StarTaskStrip),
    grid: ref(FunctionGrid),
  }
  // A second ref to the same Functions element: parts.grid gives its FunctionGrid and this one its
  // Node. Notice needs the node, since what it pushes is the grid's place and not its logic.
  const gridNode = ref(Node)
  // Aimed at the grid's ref and not at a class, because the button lies outside the grid but uses
  // the grid's own click method. The function's id goes along as a string.
  const mail = on(parts.grid, 'onAllianceFunctionClick', String(GameDefine.AllianceFunction.Mail))
  // Three buttons of this width and two gaps of 7 make 3 × 174 + 2 × 7 = 536.
  const bar = { color: 'blue', width: 174 } as const
  // Kept in a constant and not returned at once, since one more child is added to it below. Mask
  // clips the grid to its box, so what the notice pushes past the edge is cut off there and does
  // not run over the bottom buttons.
  const root: Node = (
    <Dialog name="AllianceMainPanel" title="102175" width={604} height={996} y={-16}>
      <AllianceMainPanel {...parts} />
      <Box name="alliance_msg_bg" top={0} width={WIDTH} height={HEADER}>
        <AllianceBadge ref={parts.AllianceIcon} size={144} left={0} y={-2} />
        <Name
          name="allianceName"
          ref={parts.LabAllianceName}
          size={34}
          width={300}
          left={152}
          top={14}
          align="left"
        />
        <Fact icon="crown" caption="112116" value={parts.LabAllianceBoss} top={62} />
        <Fact icon="power" caption="110088" value={parts.LabPower} top={98} />
        <Fact icon="friends" caption="100384" value={parts.LabMember} top={134} />
        <Box ref={parts.mailNode} right={-4} top={20} width={92} height={96}>
          <IconButton name="btnMail" icon="mail" top={0} onClick={mail}>
            <Underneath width={92} height={28} y={-45}>
              <Quiet text="mail_127014" size={18} width={92} />
            </Underneath>
          </IconButton>
        </Box>
      </Box>
      <Box name="MaskNode" top={HEADER + STRIP_HEIGHT} width={WIDTH + 20} height={GRID_HEIGHT}>
        <Mask />
        <Functions ref={[parts.grid, gridNode]} />
      </Box>
      <Notice ref={parts.notice} top={HEADER} pushes={gridNode} />
      <StarTask ref={parts.starTask} top={HEADER} notice={parts.notice} />
      <Line bottom={16} height={62} gap={7}>
        <TextButton
          name="btn_alliance_message"
          text="league_ui_004"
          {...bar}
          onClick={on(AllianceMainPanel, 'onChatClick')}
        />
        <TextButton
          name="btnMembers"
          text="102592"
          {...bar}
          onClick={on(AllianceMainPanel, 'onMemberClick')}
        />
        <TextButton
          name="btnSettings"
          text="102066"
          {...bar}
          onClick={on(AllianceMainPanel, 'onSettingClick')}
        />
      </Line>
    </Dialog>
  )
  // Added to the finished root and not written among the dialog's children, so it fills the root
  // itself and comes after everything the dialog has put there. It starts inactive and empty, and
  // AllianceMainPanel has its ref for the settings.
  root.addChild(<Box name="settingHolder" ref={parts.AllianceSettingNode} {...FILL} active={false} />)
  return root
})

/**
 * Icon, caption and value stand in fixed columns so that the three facts line up: the icon ends at
 * 32, the caption runs from 38 to 144 and the value from 150 to 300, the full width. The callers'
 * tops are 36 apart, which leaves 2 between boxes 34 high.
 */
const Fact = ({
  icon,
  caption,
  value,
  top,
}: {
  icon: PictureName
  caption: string
  value: Ref<Label>
  top: number
}): Node => (
  <Box left={152} top={top} width={300} height={34}>
    <Picture of={icon} size={32} left={0} />
    <Quiet text={caption} width={106} left={38} align="left" />
    <Value ref={value} size={23} width={150} left={150} align="left" />
  </Box>
)
