/*
 * Shows an alliance building with its picture, land, progress and gains, and two buttons to donate
 * gold or coins. AllianceBuildingPanel gets refs to the parts that change, and the two buttons
 * call its donate methods. Gain builds the icon and value pairs in the inset.
 */
import {
  Box,
  Dialog,
  Inset,
  Line,
  Name,
  Picture,
  type PictureName,
  PriceButton,
  Progress,
  Quiet,
} from '#/assets/kit'
import type { AnyRef, Place } from '#/assets/kit/Box'
import { FortressOnLawn } from '#/assets/kit/fortress'
import { Fact } from '#/assets/kit/tilePopup'
import { Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { AllianceBuildingPanel } from '@/features/territory/building/AllianceBuildingPanel'

/**
 * An icon with a captioned value beside it. place goes to the outer box, ref included, so a ref on
 * Gain means the whole pair while valueRef means the number alone. In the 230-wide box the icon
 * runs from -115 to -59 and the text from -50 to 114, just inside the edge at 115.
 */
const Gain = ({
  icon,
  text,
  valueRef,
  ...place
}: Place & { icon: PictureName; text: string; valueRef: AnyRef }): Node => (
  <Box width={230} height={64} {...place}>
    <Picture of={icon} size={56} left={0} />
    <Fact text={text} valueRef={valueRef} x={-50} width={164} />
  </Box>
)

export default prefab(() => {
  const [title, picture, land, bar, progress] = [
    ref(Label),
    ref(Sprite),
    ref(Label),
    ref(ProgressBar),
    ref(Label),
  ]
  // scoreNode covers the whole score gain, so its icon and caption can be hidden along with the
  // number; the other gain has a ref to its value alone.
  const [value, score, scoreNode] = [ref(Label), ref(Label), ref(Node)]
  // Coins have more refs than gold: the button itself and the allowance text, which stands above
  // it at the same x = 128. For gold the panel gets just the price label.
  const [allowance, coinKey, coins, gold] = [ref(Label), ref(Node), ref(Label), ref(Label)]
  return (
    <Dialog name="AllianceBuildingPanel" titleRef={title} icon="hammer" height={770}>
      <AllianceBuildingPanel
        LabTitle={title}
        BuildingIcon={picture}
        LabWidth={land}
        Progress={bar}
        LabProgress={progress}
        LabBuildingNumAddValue={value}
        AllianceScoreNode={scoreNode}
        LabAllianceScoreAddValue={score}
        LabCoinTime={allowance}
        BtnCoinDonate={coinKey}
        LabCoinCost={coins}
        LabGoldCost={gold}
      />
      <FortressOnLawn pictureRef={picture} top={214} scale={0.9} />
      <Quiet ref={land} size={22} width={480} top={318} />
      <Progress ref={bar} textRef={progress} onPaper={true} width={480} top={354} />
      <Inset width={500} height={132} top={404}>
        <Name text="league_build_009" size={23} width={460} top={12} />
        <Line bottom={14} height={64}>
          <Gain icon="hammer" text="alliance_120546" valueRef={value} />
          <Gain icon="medal" text="territory_score" valueRef={score} ref={scoreNode} />
        </Line>
      </Inset>
      <Quiet name="allowance" ref={allowance} width={250} x={128} bottom={106} />
      <PriceButton
        name="gold"
        text="102564"
        icon="gold"
        priceRef={gold}
        x={-128}
        bottom={22}
        onClick={on(AllianceBuildingPanel, 'onDonateGoldClick')}
      />
      <PriceButton
        name="coins"
        ref={coinKey}
        text="102564"
        icon="coin"
        priceRef={coins}
        x={128}
        bottom={22}
        onClick={on(AllianceBuildingPanel, 'onDonateCoinClick')}
      />
    </Dialog>
  )
})
