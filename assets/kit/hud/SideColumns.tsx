/*
 * Builds the icon columns along both sides of the main screen. The three containers hand their
 * nodes to refs in `ui`, so code that holds the same `Bound` object can reach them later, while
 * taps go to methods of `MainUI` by name. The upper right column hangs from its top edge and grows
 * downwards; the lower one stands on its foot and grows upwards. The left container is created
 * empty, as a bound place without buttons of its own.
 */
import { Node, on, ref } from '@/engine'
import { MainUI } from '@/features/hud/main/MainUI'
import { WorkStop } from '@/features/hud/main/WorkStop'
import { Box } from '../Box'
import { Column } from '../lines'
import { RedPoint } from '../marks'
import { Picture } from '../pictures'
import { Title } from '../texts'
import type { Bound } from './bound'
import { Feature } from './buttons'
import { Preview } from './Preview'

/** What the player can get, do and buy. */
const RightColumn = ({ ui }: { ui: Bound }) => (
  <Column name="rightIconsNode" ref={ui.rightIconsNode} x={266} top={124} anchorY={1} gap={0} width={0}>
    <Column name="Layout_Right2" x={8} gap={0} width={84}>
      <Feature
        name="firstChargeNode"
        icon="gift"
        text="main_gifts"
        onClick={on(MainUI, 'firstChargeNodeClick')}
      />
    </Column>
    <Column name="Layout_Right" x={8} gap={0} width={84}>
      <Feature
        name="activityBtnNode"
        icon="trophy"
        text="main_events"
        onClick={on(MainUI, 'openActivity', '2')}
      />
      <Feature
        name="DailyQuestNode"
        ref={ui.DailyQuestNode}
        icon="tasks"
        text="main_tasks"
        onClick={on(MainUI, 'showDailyQuest')}
      />
      <Feature
        name="giftShopNode"
        ref={ui.giftShopNode}
        icon="chest3"
        text="main_shop"
        onClick={on(MainUI, 'openGiftShop')}
      />
      <Feature
        name="levelUpPopUpBtnNode"
        ref={ui.levelUpPopUpBtnNode}
        onClick={on(MainUI, 'showLevelUpPanelToast')}
      >
        <Preview name="icon" size={64} y={12} />
        <Title ref={ui.lblUnlock} size={20} width={88} y={-32} />
      </Feature>
    </Column>
  </Column>
)

/** What shows now and then, above the bar along the foot. */
function LowerColumn({ ui }: { ui: Bound }) {
  // Local and not part of `ui`, because both ends are in this function: the `workStopNode` button
  // fills it and `WorkStop` receives it. `WorkStop` stands in the column itself, outside the
  // button that starts inactive.
  const stop = ref(Node)
  return (
    <Box name="rightBottomIconsNode" ref={ui.rightBottomIconsNode} x={253} bottom={134}>
      <Column anchorY={0} gap={0} x={21} width={84} name="all">
        <WorkStop button={stop} />
        <Feature
          name="friendsBtn"
          ref={ui.friendsBtn}
          text="main_friends"
          onClick={on(MainUI, 'OpenFriendPanel')}
        >
          <Picture name="face" of="friends" width={52} height={52} y={10} />
          <RedPoint x={28} y={30} />
        </Feature>
        <Feature
          name="btnPowerRank"
          ref={ui.btnPowerRank}
          icon="podium"
          text="main_ranking"
          onClick={on(MainUI, 'openPowerRank')}
        />
        <Feature name="countryBtn" ref={ui.countryBtn} icon="flag" text="main_country">
          <RedPoint ref={ui.countryBtnTipNode} x={28} y={30} />
        </Feature>
        <Feature
          name="workStopNode"
          ref={stop}
          icon="wrench"
          text="main_stop"
          active={false}
          onClick={on(MainUI, 'onClickWorkStop')}
        >
          <Picture of="cross" size={30} x={22} y={-4} />
        </Feature>
      </Column>
    </Box>
  )
}

/**
 * The two right-hand columns share one centre line although their containers differ: 266 + 8 = 274
 * above and 253 + 21 = 274 below. Whoever moves one of these x values has to move its partner, or
 * the buttons no longer line up.
 */
export const SideColumns = ({ ui }: { ui: Bound }) => (
  <>
    <Box name="leftIconsNode" ref={ui.leftIconsNode} x={-319} top={124} />
    <RightColumn ui={ui} />
    <LowerColumn ui={ui} />
  </>
)
