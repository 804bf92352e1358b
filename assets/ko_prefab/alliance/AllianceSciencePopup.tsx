/*
 * Lays out the dialog for one alliance science and wires its buttons to AllianceSciencePopupView,
 * which is handed the controls it works on. One set of refs is made per build, spread into the
 * view as props, and passed on to Standing and Actions, whose elements claim the refs they need.
 * Clicks go back to the view by method name through `on`. Several blocks lie on the same spot, so
 * what the player sees depends on which of them the view leaves active; the layout itself makes no
 * choice between them.
 */
import {
  type AnyRef,
  Body,
  Box,
  Dialog,
  GoButton,
  Inset,
  Line,
  Name,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  TextButton,
  Timer,
  Value,
} from '#/assets/kit'
import { HonourToday } from '#/assets/kit/alliance/honour'
import { DonationGains, ScienceCell } from '#/assets/kit/alliance/science'
import { Label, Node, on, ProgressBar, prefab, RichText, ref } from '@/engine'
import { AllianceScienceItem } from '@/features/allianceScience/AllianceScienceItem'
import { AllianceSciencePopupView } from '@/features/allianceScience/AllianceSciencePopupView'

/**
 * Returns a fresh set of refs on each call. The keys double as the prop names of
 * AllianceSciencePopupView, since the whole object is spread into it, so renaming one here means
 * renaming it in the view and in the layout below. The argument of `ref` decides what the view
 * receives: `labMax` is a Node because its text is fixed in the layout, while `labLock` is a Label
 * because its text has to come from code.
 */
const bound = () => ({
  scienceItem: ref(AllianceScienceItem),
  labName: ref(Label),
  labDesc: ref(Label),
  btnUpLevel: ref(Node),
  btnTuiJian: ref(Node),
  proNode: ref(Node),
  labExpTitle: ref(Label),
  processExp: ref(ProgressBar),
  labExp: ref(Label),
  imgUp: ref(Node),
  labMax: ref(Node),
  labLock: ref(Label),
  currendLabEffect: ref(Label),
  nextNodeEffect: ref(Node),
  nextLabEffect: ref(Label),
  upLevelNode: ref(Node),
  lastTime: ref(Label),
  labDoneCost: ref(Label),
  donatenNode: ref(Node),
  getExp: ref(Label),
  getSorce: ref(Label),
  btnSure: ref(Node),
  donateButtons: ref(Node),
  labDiamondCost: ref(Label),
  labGoldCost: ref(Label),
  labGoldCount: ref(Label),
  labGoldTime: ref(RichText),
  BtnHonor: ref(Node),
  proBar: ref(ProgressBar),
  labHonorExp: ref(Label),
  labHonor: ref(Label),
})
/**
 * Derived from `bound`, so a ref added there reaches Standing and Actions without a second list of
 * fields to keep in step.
 */
type Part = { ui: ReturnType<typeof bound> }

export default prefab(() => {
  // Must be called once per build and shared. If Standing or Actions made a set of their own,
  // their elements would fill refs that the view never received.
  const ui = bound()
  // Handler names are plain strings and have to match the view's methods letter for letter, odd
  // spellings such as `clickUpLelvel` included. In Standing, `proNode`, `labMax` and `labLock` are
  // all centred at y 46, and in Actions `labGoldCount` and `labGoldTime` are both at x 132, y -58.
  // Showing two from one group at once prints them over each other.
  return (
    <Dialog name="AllianceSciencePopup" title="102635" width={590} height={790}>
      <AllianceSciencePopupView {...ui} />
      <ScienceCell ref={ui.scienceItem} left={20} top={24} />
      <Name name="scienceName" ref={ui.labName} size={28} width={334} left={202} top={22} align="left" />
      <Body
        ref={ui.labDesc}
        size={21}
        smallest={16}
        width={334}
        height={76}
        left={202}
        top={62}
        align="left"
      />
      <Line x={91} top={146} height={48}>
        <TextButton
          name="upgrade"
          ref={ui.btnUpLevel}
          text="102555"
          size="s"
          width={162}
          onClick={on(AllianceSciencePopupView, 'clickUpLelvel')}
        />
        <TextButton
          name="recommend"
          ref={ui.btnTuiJian}
          text="102556"
          size="s"
          color="blue"
          width={162}
          onClick={on(AllianceSciencePopupView, 'clicktuijian')}
        />
      </Line>
      <Standing ui={ui} />
      <Actions ui={ui} />
      <HonourToday
        bottom={14}
        amountRef={ui.labHonor}
        barRef={ui.proBar}
        progressRef={ui.labHonorExp}
        infoRef={ui.BtnHonor}
        onInfo={on(AllianceSciencePopupView, 'onHonorTips')}
      />
    </Dialog>
  )
})

/** How far the science has come, and its bonus. */
const Standing = ({ ui }: Part): Node => (
  <Inset top={214} width={516} height={186}>
    <Box name="experience" ref={ui.proNode} y={46}>
      <Value ref={ui.labExpTitle} size={24} width={130} x={-176} />
      <Progress ref={ui.processExp} textRef={ui.labExp} onPaper={true} width={330} x={64} />
      <Picture ref={ui.imgUp} of="up" size={42} x={226} y={4} />
    </Box>
    <Name ref={ui.labMax} text="102558" color="good" width={470} y={46} />
    <Body ref={ui.labLock} color="bad" size={22} width={470} height={60} y={46} />
    <Line y={-38} gap={0} height={76}>
      <Effect caption="102559" amountRef={ui.currendLabEffect} />
      <Line ref={ui.nextNodeEffect} gap={0} height={76}>
        <Picture of="next" size={44} />
        <Effect caption="102560" amountRef={ui.nextLabEffect} color="good" />
      </Line>
    </Line>
  </Inset>
)

/**
 * Stacks a small caption over a large amount. Standing places two of these in a row: 200 + 44 for
 * the arrow + 200 makes 444, which fits the 516 wide inset. The arrow and the second effect share
 * the `nextNodeEffect` line, so switching off that one node removes both when there is nothing
 * further to show.
 */
const Effect = ({
  caption,
  amountRef,
  color = 'plain',
}: {
  caption: string
  amountRef: AnyRef
  color?: 'plain' | 'good'
}): Node => (
  <Box width={200} height={76}>
    <Quiet text={caption} width={190} y={22} />
    <Value ref={amountRef} color={color} size={36} width={190} y={-14} />
  </Box>
)

/** One of three shows: donating, the running level-up, or the way back from a closed science. */
const Actions = ({ ui }: Part): Node => (
  <Box top={410} width={516} height={210}>
    <DonationGains ref={ui.donatenNode} expRef={ui.getExp} honourRef={ui.getSorce} y={64} />
    <Box ref={ui.donateButtons} y={-24}>
      <PriceButton
        name="donateGold"
        text="102564"
        icon="gold"
        priceRef={ui.labDiamondCost}
        x={-132}
        onClick={on(AllianceSciencePopupView, 'clickDiamondDonate')}
      />
      <PriceButton
        name="donateCoins"
        text="102564"
        icon="coin"
        priceRef={ui.labGoldCost}
        x={132}
        onClick={on(AllianceSciencePopupView, 'clickGoldDonate')}
      />
      <Quiet name="donationsLeft" ref={ui.labGoldCount} size={19} width={240} x={132} y={-58} />
      <Quiet name="nextDonation" ref={ui.labGoldTime} rich={true} size={19} width={240} x={132} y={-58} />
    </Box>
    <Box ref={ui.upLevelNode}>
      <Quiet text="102563" size={22} y={76} />
      <Timer textRef={ui.lastTime} y={34} />
      <PriceButton
        name="finish"
        text="102193"
        icon="gold"
        width={280}
        priceRef={ui.labDoneCost}
        y={-42}
        onClick={on(AllianceSciencePopupView, 'clickDone')}
      />
    </Box>
    <GoButton name="go" ref={ui.btnSure} size="l" onClick={on(AllianceSciencePopupView, 'clickGo')} />
  </Box>
)
