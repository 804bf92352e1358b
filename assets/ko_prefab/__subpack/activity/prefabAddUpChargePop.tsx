/*
 * Builds the recharge dialog: a progress bar with five chests along it, a sum label and a button
 * with a red point. Each chest is a component of its own with its own click handler, while the
 * dialog component holds refs to all five and to the bar. Chest placement and bar length both
 * depend on STEP.
 */
import {
  Box,
  Dialog,
  Inset,
  Line,
  Name,
  Picture,
  Progress,
  RedPoint,
  Snug,
  TextButton,
  Value,
} from '#/assets/kit'
import { Glow } from '#/assets/kit/activities'
import { Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Sprite } from '@/engine'
import { ActivityAddUpCharge } from '@/features/activities/recharge/ActivityAddUpCharge'
import { ActivityAddUpChargeItem } from '@/features/activities/recharge/ActivityAddUpChargeItem'

/**
 * Distance between chest centres and also the width of a chest, so neighbours touch without
 * overlapping.
 */
const STEP = 102

export default prefab(() => {
  const [bar, sum, redPoint, effect] = [ref(ProgressBar), ref(Label), ref(Node), ref(Node)]
  // Array order is the order from left to right; the numbers themselves are unused, as the map
  // just creates five refs.
  const chests = [1, 2, 3, 4, 5].map(() => ref(ActivityAddUpChargeItem))
  // The bar is 4 * 102 = 408 wide, so when centred it runs from -204 to 204, the centres of the
  // first and last chest. Another number of chests needs a new factor here and a new middle in
  // Chest.
  return (
    <Dialog name="prefabAddUpChargePop" title="new_player_recharge_desc001" width={596} height={790}>
      <ActivityAddUpCharge
        chests={chests}
        progress={bar}
        descLabel={sum}
        redPoint={redPoint}
        effectNode={effect}
      />
      <Box ref={effect} name="effect" y={200} />
      <Name text="new_player_recharge_desc002" size={27} width={500} y={36} />
      <Inset width={532} height={190} y={-90}>
        <Progress ref={bar} color="yellow" size="m" onPaper={true} width={4 * STEP} y={-28} />
        {chests.map((chest, i) => (
          <Chest ref={chest} place={i} />
        ))}
      </Inset>
      <Value ref={sum} name="sum" width={500} y={-216} />
      <TextButton
        name="go"
        text="new_player_recharge_btn001"
        color="blue"
        size="l"
        width={340}
        bottom={24}
        onClick={on(ActivityAddUpCharge, 'onBtnClick')}
      >
        <RedPoint ref={redPoint} active={false} />
      </TextButton>
    </Dialog>
  )
})

/**
 * Draws one chest around its item component. Place counts from 0, and place 2 is the middle: place
 * 0 gives (0 - 2) * 102 = -204 and place 4 gives 204. Names and pictures count from 1, so place 0
 * becomes chest1 with Box1_1.
 */
function Chest({ ref: chest, place }: { ref: Ref<ActivityAddUpChargeItem>; place: number }): Node {
  const [box, glow, count] = [ref(Sprite), ref(Node), ref(Label)]
  return (
    <Box name={`chest${place + 1}`} ref={chest} width={STEP} height={170} x={(place - 2) * STEP}>
      <ActivityAddUpChargeItem boxSprite={box} effectNode={glow} countsLabel={count} />
      <Button clickEvents={[on(ActivityAddUpChargeItem, 'boxBtnClick')]} />
      <Glow ref={glow} width={130} y={34} active={false} />
      <Picture ref={box} of={`image/addUpCharge/Box${place + 1}_1`} size={96} y={34} />
      <Picture of="kit/star" size={32} y={-27} />
      <Line y={-64} gap={2}>
        <Picture of="gold" size={28} />
        <Snug ref={count} color="plain" size={21} width={66} />
      </Line>
    </Box>
  )
}
