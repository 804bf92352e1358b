import { Label, Node, on, type Ref, ref, ScrollView, Sprite, Toggle, ToggleGroup } from '@/engine'
import { ActivityComponent } from '@/features/activities/hub/ActivityComponent'
import { ActivityToggleCellComponent } from '@/features/activities/hub/ActivityToggleCellComponent'
import { ViewArea } from '@/features/activities/hub/ViewArea'
import {
  Body,
  Box,
  CountBadge,
  FILL,
  List,
  Paper,
  Picture,
  type PictureName,
  Screen,
  Title,
  Value,
  WaitSign,
} from '..'

const TAB = { width: 124, height: 112 }
/** Leaves room for the red points above the tabs. */
const STRIP = TAB.height + 16

interface HubLook {
  name: string
  title: string
  icon: PictureName
  color?: 'red' | 'violet'
}

/** The screen of the activity hub. Its views get an area of 578 × 835 at least. */
export function Hub(look: HubLook): Node {
  const [root, strip, tabs, template] = [ref(Node), ref(ScrollView), ref(Node), ref(Node)]
  const [area, waiting, empty] = [ref(ViewArea), ref(Node), ref(Node)]
  return (
    <Screen {...look} ref={root}>
      <ActivityComponent
        topScrollView={strip}
        toggleContainer={tabs}
        toggleNode={template}
        viewArea={area}
        waitingNode={waiting}
        emptyNode={empty}
      />
      <List
        name="strip"
        ref={strip}
        contentRef={tabs}
        across={true}
        gap={6}
        width={586}
        left={-4}
        right={-4}
        height={STRIP}
        top={-12}
      >
        <ToggleGroup checkEvents={[on(ActivityComponent, 'toggleContainerEvent')]} />
      </List>
      <HubTab ref={template} />
      <Paper {...FILL} top={STRIP - 10}>
        <WaitSign ref={waiting} />
        <Body ref={empty} text="activity_none_running" color="quiet" size={24} active={false} />
        <Box name="views" ref={area} {...FILL}>
          <ViewArea panel={root} />
        </Box>
      </Paper>
    </Screen>
  )
}

function HubTab({ ref: tab }: { ref: Ref<Node> }): Node {
  const [icon, paleIcon, name, paleName] = [ref(Sprite), ref(Sprite), ref(Label), ref(Label)]
  const [selected, resting, badge, count] = [ref(Node), ref(Node), ref(Node), ref(Label)]
  const words = { size: 19, width: TAB.width - 14, height: 40, y: -27 }
  return (
    <Box name="tab" ref={tab} {...TAB} active={false}>
      <Toggle pressedScale={0.96} />
      <ActivityToggleCellComponent
        selSprite={icon}
        unSelSprite={paleIcon}
        selNode={selected}
        unsSelNode={resting}
        selNameLabel={name}
        unSelNameLabel={paleName}
        redNode={badge}
        redPointNums={count}
      />
      <Picture ref={resting} name="resting" of="kit/row_blue" {...TAB} y={-3}>
        <Picture ref={paleIcon} width={54} height={54} y={20} />
        <Title ref={paleName} {...words} />
      </Picture>
      <Picture ref={selected} name="selected" of="kit/row_gold" {...TAB} y={-3}>
        <Picture ref={icon} width={64} height={64} y={23} />
        <Value ref={name} {...words} />
      </Picture>
      <CountBadge ref={badge} textRef={count} top={-4} right={-2} />
    </Box>
  )
}
