import { Body, CountBar, Dialog, Name, Picture, TextButton } from '#/assets/kit'
import { PieceCard } from '#/assets/kit/equipment'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipComposePopup } from '@/features/equipment/popups/ArmyEquipComposePopup'
import { CountPicker } from '@/ui/controls'

export default prefab(() => {
  const [current, next, picker] = [ref(ArmyEquipItem), ref(ArmyEquipItem), ref(CountPicker)]
  const [count, nextCount, description] = [ref(Label), ref(Label), ref(Label)]
  const [compose, more] = [ref(Node), ref(Node)]
  const button = { size: 'l', width: 280, bottom: 22 } as const
  return (
    <Dialog name="ArmyEquipComposePopup" title="112006" height={640}>
      <ArmyEquipComposePopup
        curEquipNode={current}
        nextEquipNode={next}
        curCnt={count}
        nextLvCnt={nextCount}
        itemDesc={description}
        picker={picker}
        composeBtn={compose}
        getMoreBtn={more}
      />
      <PieceCard ref={current} x={-144} top={16} />
      <Picture of="next" size={56} top={56} />
      <PieceCard ref={next} x={144} top={16} />
      <Name name="held" ref={count} width={220} x={-144} top={222} />
      <Name name="made" ref={nextCount} width={220} x={144} top={222} />
      <Body ref={description} color="quiet" size={20} height={80} top={268} />
      <CountBar ref={picker} width={500} top={362} onChange={on(ArmyEquipComposePopup, 'showCounts')} />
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
