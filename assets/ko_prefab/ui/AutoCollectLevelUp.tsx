import { Body, Dialog, Inset, Picture, PriceButton } from '#/assets/kit'
import { Figure } from '#/assets/kit/coins'
import { Label, Node, on, prefab, ref } from '@/engine'
import { AutoCollectLevelUp } from '@/features/coins/collector/AutoCollectLevelUp'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  const [level, hours, nextHours, bonus] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const [price, goldPrice, next, pay, gold] = [ref(Label), ref(Label), ref(Node), ref(KeyButton), ref(Node)]
  const buy = { color: 'yellow', width: 300, bottom: 24 } as const
  return (
    <Dialog name="AutoCollectLevelUp" title="102332" height={500}>
      <AutoCollectLevelUp
        LabChargeLevel={level}
        LabEffectTime={hours}
        LabNextTime={nextHours}
        LabEffectBuff={bonus}
        maxHideNode={next}
        buyBtn={pay}
        LabPrice={price}
        iosbuyBtn={gold}
        iosPrice={goldPrice}
      />
      <Picture of="texture/building_new/building_shougeji" size={160} x={-172} y={106} />
      <Figure name="level" before="102380" valueRef={level} x={84} y={156} />
      <Figure before="102336" after="102337" valueRef={hours} x={84} y={112} scale={0.9} />
      <Body ref={bonus} color="good" size={24} width={320} height={34} x={84} y={68} />
      <Inset ref={next} width={490} height={76} y={-36}>
        <Figure before="collector_next" after="collector_hours" valueRef={nextHours} />
      </Inset>
      <PriceButton
        name="pay"
        ref={pay}
        priceRef={price}
        {...buy}
        onClick={on(AutoCollectLevelUp, 'OnPayClick')}
      />
      <PriceButton
        name="buyForGold"
        ref={gold}
        text="102555"
        icon="gold"
        priceRef={goldPrice}
        {...buy}
        onClick={on(AutoCollectLevelUp, 'onGoldLevelUpClick')}
      />
    </Dialog>
  )
})
