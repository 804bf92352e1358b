/*
 * Builds the boss ranking dialog: three segments to choose a ranking, two lists in one place, and
 * a bottom row with the player's own result. The segments call WorldBossRankPanel, which holds the
 * lists and the bottom labels and has to decide what is shown. Each list is given one Cell as its
 * row, in a low form for places and a tall one for damage steps.
 */
import {
  Body,
  Box,
  Dialog,
  Line,
  LongList,
  Name,
  Picture,
  Quiet,
  Segment,
  Segments,
  TextButton,
  Value,
} from '#/assets/kit'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { WorldBossRankCell } from '@/features/worldBoss/ranks/WorldBossRankCell'
import { WorldBossRankPanel } from '@/features/worldBoss/ranks/WorldBossRankPanel'
import { EntryList } from '@/ui/lists'

/**
 * The row width; the bottom row uses it too, so the player's own result lines up with the list.
 */
const WIDTH = 532
/**
 * Both lists share these bounds. The bottom row is 84 high and stands 14 up, so it ends at 98, and
 * the list stops at 108, leaving a gap of 10.
 */
const LIST = { width: WIDTH + 8, top: 86, bottom: 108 }

export default prefab(() => {
  // hintNode and bottomNode fill the same strip at the bottom, so one has to be hidden when the
  // other shows. Inside the row, accumulateHarmLabel and attackNumLabel also share one place. The
  // first sits in selfTotalNode with the rank, so hiding that node clears the way for the second.
  const parts = {
    placeList: ref(EntryList),
    killList: ref(EntryList),
    bottomNode: ref(Node),
    hintNode: ref(Node),
    selfTotalNode: ref(Node),
    rankLabel: ref(Label),
    accumulateHarmLabel: ref(Label),
    attackNumLabel: ref(Label),
  }
  // The "steps" list starts hidden, which matches the "personal" segment being on at the start;
  // change the two together.
  return (
    <Dialog name="WorldBossRankPanel" title="102536" icon="trophy" width={596} height={900}>
      <WorldBossRankPanel {...parts} />
      <Segments width={412} left={16} top={22}>
        <Segment
          name="personal"
          text="102537"
          on={true}
          onSelect={on(WorldBossRankPanel, 'onClickPersonalRankBtn')}
        />
        <Segment name="kill" text="102538" onSelect={on(WorldBossRankPanel, 'onClickKillRankBtn')} />
        <Segment name="alliance" text="102539" onSelect={on(WorldBossRankPanel, 'onClickAllianceRankBtn')} />
      </Segments>
      <TextButton
        name="info"
        text="102540"
        color="blue"
        size="s"
        width={108}
        right={16}
        top={22}
        onClick={on(WorldBossRankPanel, 'onClickInfoBtn')}
      />
      <LongList ref={parts.placeList} name="places" {...LIST}>
        <Cell isStep={false} />
      </LongList>
      <LongList ref={parts.killList} name="steps" {...LIST} active={false}>
        <Cell isStep={true} />
      </LongList>
      <Body
        ref={parts.hintNode}
        text="102533"
        color="quiet"
        size={22}
        width={WIDTH - 40}
        height={70}
        bottom={22}
      />
      <Picture ref={parts.bottomNode} name="own" of="kit/row_own" width={WIDTH} height={84} bottom={14}>
        <Box ref={parts.selfTotalNode} width={WIDTH} height={84}>
          <Quiet text="102545" size={17} width={110} x={-198} y={22} />
          <Value ref={parts.rankLabel} size={30} width={110} x={-198} y={-6} />
          <Value ref={parts.accumulateHarmLabel} size={24} width={370} x={-130} y={-8} align="left" />
        </Box>
        <Quiet text="102547" size={17} width={370} x={-130} y={22} align="left" />
        <Value ref={parts.attackNumLabel} size={24} width={370} x={-130} y={-8} align="left" />
      </Picture>
    </Dialog>
  )
})

/** A step of damage is a higher row, with its demand over a larger prize. */
function Cell({ isStep }: { isStep: boolean }): Node {
  // Made anew for each Cell, so the two lists' rows never share refs. rankIcon and placeNode stand
  // in nearly the same spot, the picture for some ranks and the number for the rest.
  const parts = {
    rankIcon: ref(Sprite),
    placeNode: ref(Node),
    rankLabel: ref(Label),
    nameLabel: ref(Label),
    harmLabel: ref(Label),
    allianceAttendLabel: ref(Label),
    PropItemLayout: ref(Node),
  }
  // The left column of text, starting at -160 and 220 wide, so it ends at 60. `as const` keeps
  // `align` as the literal 'left' instead of any string.
  const words = { x: -160, width: 220, align: 'left' } as const
  // In a low row the prizes are anchored by their right end at 532 / 2 - 18 = 248, so more of them
  // grow leftwards, towards the text column. In a tall row both the name and the prizes are
  // centred on x 40, with the name at the top and the prizes larger, at scale 1.1 instead of 0.8.
  return (
    <Picture name="prize" of="kit/row" width={WIDTH} height={isStep ? 208 : 110}>
      <WorldBossRankCell {...parts} />
      <Picture ref={parts.rankIcon} width={62} height={79} x={-212} y={2} />
      <Box ref={parts.placeNode} x={-210}>
        <Quiet text="102290" size={17} width={92} y={25} />
        <Value ref={parts.rankLabel} size={28} width={92} y={-3} />
      </Box>
      {isStep ? (
        <Name ref={parts.nameLabel} size={27} width={400} x={40} y={66} />
      ) : (
        <Name ref={parts.nameLabel} size={24} {...words} y={28} />
      )}
      <Value ref={parts.harmLabel} size={20} {...words} y={0} />
      <Quiet ref={parts.allianceAttendLabel} size={18} {...words} y={-24} />
      {isStep ? (
        <Line ref={parts.PropItemLayout} gap={16} x={40} y={-20} scale={1.1} />
      ) : (
        <Line ref={parts.PropItemLayout} anchorX={1} x={WIDTH / 2 - 18} y={3} scale={0.8} />
      )}
    </Picture>
  )
}
