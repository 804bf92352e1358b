/*
 * Lays out the collector's dialog: its running time, hours and bonus, a preview of the next level,
 * a row of friend slots and the controls for charging it. Three components share the tree.
 * `AutoCollectTile` owns the dialog and gets refs to the other two, `ChargeSlots` looks after the
 * heads, and `ChargeHelp` looks after the invite and video buttons. The help row starts inactive
 * in nearly the same place as the charge button. Turning rays and a pulsing glow start by
 * themselves when the dialog loads.
 */
import { Body, Box, Dialog, Head, Inset, Line, Picture, Quiet, TextButton } from '#/assets/kit'
import { Figure } from '#/assets/kit/coins'
import { pulse, turn } from '#/assets/motion/clips'
import { Animation, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { AutoCollectTile } from '@/features/coins/collector/AutoCollectTile'
import { ChargeHelp } from '@/features/coins/collector/ChargeHelp'
import { ChargeSlots } from '@/features/coins/collector/ChargeSlots'

/** Coins fly in from beyond the screen's edges. */
const COIN_STARTS = [
  [449, -445],
  [381, -139],
  [491, 251],
  [101, 497],
  [-364, 539],
  [-601, 251],
  [-567, -240],
  [-482, -587],
  [-211, -621],
  [19, -621],
]
/**
 * The heads are placed at `100 * i - 200`, which gives -200, -100, 0, 100 and 200 and so a centred
 * row. That offset is written for five slots; with another count it must become half the row's
 * span.
 */
const SLOTS = 5

export default prefab(() => {
  const [time, bonus, hours, nextHours, videos] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Label)]
  // `timeLine` is the whole figure, caption included, while `time` is just the value inside it, so
  // the line can be hidden without leaving its caption. `working` is the rays picture behind the
  // building, not the building itself.
  const [next, charge, working, timeLine] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Both buttons with their gap take 250 + 12 + 250 = 512 of the dialog's 590. The note alone is
  // 500 wide, so it fits in the row in place of the buttons but not beside them.
  const [share, video, full] = [ref(Node), ref(Node), ref(Node)]
  // These refs are typed as components but set on the line and the box that hold them, so the
  // dialog's component can call their methods directly.
  const [help, slots] = [ref(ChargeHelp), ref(ChargeSlots)]
  // One ref per slot, from left to right. The same array goes to `ChargeSlots` and to the heads
  // below, so index 0 is the head at x -200 in both.
  const heads = Array.from({ length: SLOTS }, () => ref(Sprite))
  // `starts[i]` is filled by the empty box placed at `COIN_STARTS[i]` at the end of the tree; for
  // example, `starts[0]` ends up at (449, -445). A new pair in the table therefore gets its ref
  // and its box with no other change.
  const starts = COIN_STARTS.map(() => ref(Node))
  // Stays empty in the prefab; the component gets it together with the start points. It comes
  // before the building and the texts in the tree.
  const coins = ref(Node)
  return (
    <Dialog name="AutoCollectTile" title="102010" width={590} height={680}>
      <AutoCollectTile
        LabTitle={time}
        timeNode={timeLine}
        effectLabel={bonus}
        LabTime={hours}
        LabChargeTime={nextHours}
        maxHideNode={next}
        ChargeNode={charge}
        invite={help}
        slots={slots}
        WorkingNode={working}
        WorkingStartNode={starts}
        coinsNode={coins}
      />
      <Box ref={coins} name="coins" />
      <Box x={-172} y={190}>
        <Picture name="working" ref={working} of="kit/rays" size={230}>
          <Animation defaultClip={turn('working', 12)} playOnLoad={true} />
        </Picture>
        <Picture of="texture/building_new/building_shougeji" size={170} />
      </Box>
      <Figure name="time" ref={timeLine} before="100187" valueRef={time} x={86} y={236} />
      <Figure before="102336" after="102337" valueRef={hours} x={86} y={192} scale={0.9} />
      <Body ref={bonus} color="good" size={24} width={320} height={34} x={86} y={148} />
      <Inset name="nextLevel" ref={next} width={520} height={96} y={40}>
        <Figure before="collector_next" after="collector_hours" valueRef={nextHours} x={-96} scale={0.9} />
        <Picture of="kit/glow" size={230} x={156}>
          <Animation defaultClip={pulse('glow')} playOnLoad={true} />
        </Picture>
        <TextButton
          name="levelUp"
          text="102555"
          color="blue"
          width={180}
          x={156}
          onClick={on(AutoCollectTile, 'onLevelUpClick')}
        />
      </Inset>
      <Quiet text="collector_slots" width={520} y={-36} />
      <Box ref={slots} y={-104}>
        <ChargeSlots FriendList={heads} />
        {heads.map((head, i) => (
          <Head pictureRef={head} width={88} x={100 * i - 200} />
        ))}
      </Box>
      <TextButton
        name="charge"
        ref={charge}
        text="102332"
        icon="key"
        size="l"
        width={320}
        bottom={30}
        onClick={on(AutoCollectTile, 'OnStartClick')}
      />
      <Line ref={help} bottom={40} height={62} gap={12} active={false}>
        <ChargeHelp shareBtnNode={share} videoBtnNode={video} fullNote={full} LabVideoCount={videos} />
        <Body name="full" ref={full} text="collector_full" width={500} height={62} />
        <TextButton
          name="invite"
          ref={share}
          text="102325"
          width={250}
          onClick={on(ChargeHelp, 'OnShareClick')}
        />
        <TextButton
          name="video"
          ref={video}
          text="102334"
          color="blue"
          width={250}
          onClick={on(ChargeHelp, 'onVideoChargeClick')}
        >
          <Quiet ref={videos} width={250} y={-48} />
        </TextButton>
      </Line>
      {COIN_STARTS.map(([x, y], i) => (
        <Box ref={starts[i]} x={x} y={y} />
      ))}
    </Dialog>
  )
})
