/*
 * Builds the activity hub as a whole screen or as the content of a panel. Both ways end in
 * `hubParts`, which wires `ActivityComponent` to the strip of tabs, the tab template, the view
 * area and the empty text. A toggle in the strip reports to `ActivityComponent`, and `ViewArea`
 * gets the hub's root and the wait sign.
 */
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

/**
 * The tab's size also sets the strip's height, 112 + 16 = 128, and through it where the paper
 * below begins.
 */
const TAB = { width: 124, height: 112 }
/** Leaves room for the red points above the tabs. */
const STRIP = TAB.height + 16
/** How far the strip reaches up to the title. */
const OVERLAP = 12

interface HubLook {
  name: string
  title: string
  icon: PictureName
  color?: 'red' | 'violet'
}

/** The screen of the activity hub. */
export function Hub(look: HubLook): Node {
  // Still empty while `hubParts` runs, since the children are made before the screen. It may only
  // be passed on there, not read.
  const root = ref(Node)
  return (
    <Screen {...look} ref={root}>
      {hubParts(root, -OVERLAP)}
    </Screen>
  )
}

/** The hub as the content of a framed panel. */
export function HubContent({
  name,
  children,
}: {
  name: string
  /**
   * Called before `ActivityComponent` is made, so it must hand the ref on and not read its
   * `current` yet.
   */
  children: (hub: Ref<ActivityComponent>) => unknown
}): Node {
  // Here the box itself is moved up by `OVERLAP`, so `hubParts` gets 0 as its top; passing the
  // overlap again would lift the strip twice.
  const [root, hub] = [ref(Node), ref(ActivityComponent)]
  return (
    <Box name={name} ref={root} {...FILL} top={-OVERLAP}>
      {children(hub)}
      {hubParts(root, 0, hub)}
    </Box>
  )
}

/** The strip of tabs and, below it, an area of 578 × 835 at least for their views. */
function hubParts(root: Ref<Node>, top: number, hub?: Ref<ActivityComponent>) {
  // With a top of -12 the strip reaches down to 116 and the paper starts at 118, 2 below it.
  const [strip, tabs, template] = [ref(ScrollView), ref(Node), ref(Node)]
  // `area` is put on the box but stands for the `ViewArea` inside it: a ref to a component class
  // finds the first one in the piece.
  const [area, empty, waiting] = [ref(ViewArea), ref(Node), ref(Node)]
  return [
    <ActivityComponent
      ref={hub}
      topScrollView={strip}
      toggleContainer={tabs}
      toggleNode={template}
      viewArea={area}
      emptyNode={empty}
    />,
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
      top={top}
    >
      <ToggleGroup checkEvents={[on(ActivityComponent, 'toggleContainerEvent')]} />
    </List>,
    <HubTab ref={template} />,
    <Paper {...FILL} top={top + STRIP + 2}>
      <Body ref={empty} text="activity_none_running" color="quiet" size={24} active={false} />
      <Box name="views" ref={area} {...FILL}>
        <ViewArea panel={root} waitSign={waiting} />
      </Box>
      <WaitSign ref={waiting} active={false} />
    </Paper>,
  ]
}

/**
 * The template of a tab, inactive itself, with two complete faces in the same place: one for the
 * selected state and one for the resting state.
 */
function HubTab({ ref: tab }: { ref: Ref<Node> }): Node {
  const [icon, paleIcon, name, paleName] = [ref(Sprite), ref(Sprite), ref(Label), ref(Label)]
  const [selected, resting, badge, count] = [ref(Node), ref(Node), ref(Node), ref(Label)]
  // Shared by both names, so the words keep their place when the face changes. The width is 124 -
  // 14 = 110.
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
