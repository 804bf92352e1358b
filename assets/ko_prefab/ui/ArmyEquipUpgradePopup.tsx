/*
 * Builds the dialog for raising a piece by one level. At the top the current piece points to the
 * next, in the middle is the upgrade under way or a note that there is none, and below are the
 * costs and two ways to pay. ArmyEquipUpgradePopup holds refs to all these groups and switches
 * between them. The buttons call back into it to add ore, upgrade at once or start a timed
 * upgrade.
 */
import {
  Body,
  Box,
  Dialog,
  Inset,
  Line,
  Name,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  SignButton,
} from '#/assets/kit'
import { Piece, PieceCard } from '#/assets/kit/equipment'
import { Need } from '#/assets/kit/need'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipUpgradePopup } from '@/features/equipment/popups/ArmyEquipUpgradePopup'
import { PropItem } from '@/ui/items'
import { NeedBar } from '@/ui/items/NeedBar'

export default prefab(() => {
  // The queued piece has its own ref because the one being upgraded may differ from the one the
  // dialog is open for.
  const [current, next, queued] = [ref(ArmyEquipItem), ref(ArmyEquipItem), ref(ArmyEquipItem)]
  // Idle and busy share the middle inset, and the top-level text shares the lower part with the
  // costs. Each pair would overlap if shown together: the text covers -120 to -200, and the cost
  // row is centred at -124.
  const [arrow, costs, top, more, upgrade, busy, idle] = [
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
  ]
  // Time and gold are the price labels inside the two buttons, so the timed button shows its
  // duration where the other shows gold. The third label is the text on the progress bar.
  const [time, gold, left] = [ref(Label), ref(Label), ref(Label)]
  // In the busy row the piece ends at -150 and the bar runs from -130 to 230, inside the inset's
  // half width of 250.
  const [ore, need, bar] = [ref(PropItem), ref(NeedBar), ref(ProgressBar)]
  return (
    <Dialog name="ArmyEquipUpgradePopup" title="102204" height={700}>
      <ArmyEquipUpgradePopup
        curLvEquip={current}
        nextLvEquip={next}
        arrowNode={arrow}
        canUpNode={costs}
        MaxLvNode={top}
        resIcon={ore}
        resBar={need}
        resBtnNode={more}
        upgradeBtn={upgrade}
        needTime={time}
        needGold={gold}
        upgradeNode={busy}
        noUpgradeNode={idle}
        upgradeEquip={queued}
        progressBar={bar}
        leftTimeLabel={left}
      />
      <Line top={16} height={210} gap={6}>
        <PieceCard name="current" ref={current} />
        <Picture ref={arrow} of="next" size={56} y={38} />
        <PieceCard name="next" ref={next} />
      </Line>
      <Inset width={500} height={110} y={22}>
        <Quiet ref={idle} text="102207" size={22} />
        <Box ref={busy}>
          <Piece ref={queued} width={84} x={-192} />
          <Name text="112020" width={360} x={50} y={22} />
          <Progress ref={bar} textRef={left} onPaper={true} width={360} x={50} y={-20} />
        </Box>
      </Inset>
      <Body ref={top} text="102212" size={27} color="name" height={80} y={-160} />
      <Box ref={costs} y={-120}>
        <Quiet text="112021" y={56} />
        <Thing ref={ore} width={76} x={-190} y={-4} />
        <Need ref={need} shortage="ec0000" width={290} x={6} y={-4} />
        <SignButton
          name="getMore"
          ref={more}
          sign="add"
          x={196}
          y={-4}
          onClick={on(ArmyEquipUpgradePopup, 'onResAddBtnClick')}
        />
        <Line y={-126} gap={14}>
          <PriceButton
            name="atOnce"
            text="102209"
            icon="gold"
            priceRef={gold}
            onClick={on(ArmyEquipUpgradePopup, 'onUpgradeImmediatelyBtnClick')}
          />
          <PriceButton
            name="upgrade"
            ref={upgrade}
            text="102210"
            icon="clock"
            priceRef={time}
            onClick={on(ArmyEquipUpgradePopup, 'onUpgradeBtnClick')}
          />
        </Line>
      </Box>
    </Dialog>
  )
})
