/*
 * Lays out seven day cells in two rows above a panel with the rewards and one claim button.
 * Pressing a cell sends its day to the page component, not to the cell's own component. The page
 * component holds the seven cells, the reward line and the button, while each cell component holds
 * the parts of its own cell. Days count from 1 and the arrays from 0, so lookups use day - 1.
 */
import { Box, ClaimButton, FILL, Inset, Line, Picture, Spread, Title, Value } from '#/assets/kit'
import { Banner, BELOW, Glow, Page, WIDTH } from '#/assets/kit/activities'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, prefab, type Ref, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivitySevenDayRechargeComponent } from '@/features/activities/recharge/ActivitySevenDayRechargeComponent'
import { ActivitySevenDayRechargeToggleCellComponent } from '@/features/activities/recharge/ActivitySevenDayRechargeToggleCellComponent'

/** Four days in the upper row, three below. */
const COLUMNS = [-1.5, -0.5, 0.5, 1.5, -1, 0, 1]
/**
 * Lists the same days as COLUMNS, which has one entry per day. A day 8 added only here would find
 * no column, and its x would become NaN.
 */
const ROWS = [
  [1, 2, 3, 4],
  [5, 6, 7],
]
/**
 * Cells are 128 wide and stand 138 apart, which leaves 10 between neighbours.
 */
const SIZE = { width: 128, height: 146 }
/** Stands above the day that the player looks at. */
const TIP = { width: 250, height: 30 }

export default prefab(() => {
  // The rewards line starts empty; the component gets it together with itemPrefab, the cell to
  // fill it with.
  const [banner, rewards, button, caption] = [ref(ActivityBanner), ref(Node), ref(Button), ref(Label)]
  // One ref per day in day order, so cells[0] belongs to day 1.
  const cells = COLUMNS.map(() => ref(ActivitySevenDayRechargeToggleCellComponent))
  // Each row box is 146 + 30 = 176 high, which keeps room for the tip above the cells. ClaimButton
  // takes a pair of refs, one for the button and one for its caption.
  return (
    <Page name="prefabActivitySevenDayRechargeNode">
      <ActivitySevenDayRechargeComponent
        banner={banner}
        cells={cells}
        layoutNode={rewards}
        itemPrefab={Cell}
        getRewardBtn={button}
        btnLabel={caption}
      />
      <Banner ref={banner} />
      <Spread {...FILL} top={BELOW.banner} bottom={226}>
        {ROWS.map(row => (
          <Box height={SIZE.height + TIP.height}>
            {row.map(day => (
              <Day ref={cells[day - 1]!} day={day} />
            ))}
          </Box>
        ))}
      </Spread>
      <Inset width={WIDTH} height={212} bottom={12}>
        <Line ref={rewards} y={44} gap={12} />
        <ClaimButton
          name="claim"
          ref={[button, caption]}
          size="l"
          width={320}
          bottom={12}
          onClick={on(ActivitySevenDayRechargeComponent, 'getRewardBtnClick')}
        />
      </Inset>
    </Page>
  )
})

/**
 * Draws one day cell and hands its parts to the cell component. The check, glow, lock and tip are
 * built for each day, whatever its state.
 */
function Day({
  ref: cell,
  day,
}: {
  ref: Ref<ActivitySevenDayRechargeToggleCellComponent>
  day: number
}): Node {
  // Spread as props into the cell component, so these keys must match its prop names.
  const parts = {
    checkNode: ref(Node),
    chest: ref(Sprite),
    glowNode: ref(Node),
    lockNode: ref(Node),
    dayLabel: ref(Label),
    tipsNode: ref(Node),
    tipsLabel: ref(Label),
  }
  // Turns the column into a distance from the middle: day 1 gives 138 * -1.5 = -207, day 6 gives 0
  // and day 7 gives 138.
  const x = 138 * COLUMNS[day - 1]!
  // The tips of the outer days move inwards, to stay on the paper.
  const tipX = -Math.sign(x) * Math.max(0, Math.abs(x) + TIP.width / 2 - WIDTH / 2 + 6)
  // The cell sits 15 below the middle of its row box, which leaves the 30 for the tip free above
  // it. The tip is a child of the cell, so tipX is a shift from the cell's centre, not a place on
  // the page. The day is sent as a string.
  return (
    <Picture name={`day${day}`} ref={cell} of="kit/row" {...SIZE} x={x} y={-TIP.height / 2}>
      <ActivitySevenDayRechargeToggleCellComponent {...parts} />
      <Button clickEvents={[on(ActivitySevenDayRechargeComponent, 'onDayClick', String(day))]} />
      <Picture ref={parts.checkNode} of="kit/row_gold" {...FILL} />
      <Glow ref={parts.glowNode} width={124} y={16} />
      <Picture ref={parts.chest} width={104} height={104} y={18} />
      <Picture ref={parts.lockNode} of="lock" size={42} x={34} y={-6} />
      <Value ref={parts.dayLabel} size={22} width={112} y={-47} />
      <Picture
        ref={parts.tipsNode}
        name="tip"
        of="kit/chip"
        width={TIP.width}
        x={tipX}
        y={SIZE.height / 2 + 18}
      >
        <Title ref={parts.tipsLabel} size={19} width={TIP.width - 20} outline={0} y={1} />
      </Picture>
    </Picture>
  )
}
