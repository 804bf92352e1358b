/*
 * Builds the dialog that turns held pieces into the next one. Two cards stand side by side, each
 * with its power and its count beneath. The picker lets the player choose how many to make, and
 * each change calls showCounts, so the numbers can follow the choice. ArmyEquipComposePopup gets
 * the refs to all these parts and to both buttons.
 */
import { Body, CountBar, Dialog, Name, Picture, Quiet, TextButton, Value } from '#/assets/kit'
import { PieceCard } from '#/assets/kit/equipment'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipComposePopup } from '@/features/equipment/popups/ArmyEquipComposePopup'
import { CountPicker } from '@/ui/controls'

export default prefab(() => {
  // The cards sit at -144 and 144, and the labels below repeat these numbers, so a card and its
  // labels have to move together.
  const [current, next, picker] = [ref(ArmyEquipItem), ref(ArmyEquipItem), ref(CountPicker)]
  const [count, nextCount, description] = [ref(Label), ref(Label), ref(Label)]
  const [power, nextPower] = [ref(Label), ref(Label)]
  // Held as nodes so that the popup can show or hide each button as a whole.
  const [compose, more] = [ref(Node), ref(Node)]
  // Both buttons take the same place, so they would cover each other if shown together. The const
  // assertion keeps the size as the literal 'l'; without it the type would widen to string.
  const button = { size: 'l', width: 280, bottom: 22 } as const
  return (
    <Dialog name="ArmyEquipComposePopup" title="112006" height={664}>
      <ArmyEquipComposePopup
        curEquipNode={current}
        nextEquipNode={next}
        curPower={power}
        nextPower={nextPower}
        curCnt={count}
        nextLvCnt={nextCount}
        itemDesc={description}
        picker={picker}
        composeBtn={compose}
        getMoreBtn={more}
      />
      <PieceCard ref={current} x={-144} top={16} described={false} />
      <Picture of="next" size={56} top={56} />
      <PieceCard ref={next} x={144} top={16} described={false} />
      <Quiet text="112007" top={184} />
      <Value name="power" ref={power} color="good" width={220} x={-144} top={202} />
      <Value name="nextPower" ref={nextPower} color="good" width={220} x={144} top={202} />
      <Name name="held" ref={count} width={220} x={-144} top={242} />
      <Name name="made" ref={nextCount} width={220} x={144} top={242} />
      <Body ref={description} color="quiet" size={20} height={80} top={290} />
      <CountBar ref={picker} width={500} top={386} onChange={on(ArmyEquipComposePopup, 'showCounts')} />
      <TextButton
        name="compose"
        ref={compose}
        text="102233"
        {...button}
        onClick={on(ArmyEquipComposePopup, 'onComposeBtnClick')}
      />
      <TextButton
        name="getMore"
        ref={more}
        text="112010"
        color="blue"
        {...button}
        onClick={on(ArmyEquipComposePopup, 'onGetMoreClick')}
      />
    </Dialog>
  )
})
