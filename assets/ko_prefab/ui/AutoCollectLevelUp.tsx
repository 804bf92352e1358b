/*
 * Shows what the auto collector gives now, what its next level would give, and a button to pay for
 * that level. The `AutoCollectLevelUp` component receives the value labels and the nodes it may
 * hide, while the captions around the values are fixed text keys in the tree.
 */
import { Body, Dialog, Inset, Picture, PriceButton } from '#/assets/kit'
import { Figure } from '#/assets/kit/coins'
import { Label, Node, on, prefab, ref } from '@/engine'
import { AutoCollectLevelUp } from '@/features/coins/collector/AutoCollectLevelUp'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  const [level, hours, nextHours, bonus] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // `next` is the inset around both the upgrade text and the next hours, so switching off this
  // single node removes the whole block, with no caption left behind.
  const [price, goldPrice, next, pay, gold] = [ref(Label), ref(Label), ref(Node), ref(KeyButton), ref(Node)]
  // Spread into both pay buttons, which therefore share one spot, and the component gets a ref to
  // each so that one can give way to the other. The `pay` button has no text key here, only a
  // price label.
  const buy = { width: 300, bottom: 24 } as const
  return (
    <Dialog name="AutoCollectLevelUp" title="102332" height={570}>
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
      <Picture of="texture/building_new/building_shougeji" size={160} x={-172} y={141} />
      <Figure name="level" before="102380" valueRef={level} x={84} y={191} />
      <Figure before="102336" after="102337" valueRef={hours} x={84} y={147} scale={0.9} />
      <Body ref={bonus} color="good" size={24} width={320} height={34} x={84} y={103} />
      <Inset ref={next} width={490} height={136} y={-36}>
        <Body text="collector_upgrade" size={21} width={460} height={62} y={26} />
        <Figure before="collector_next" after="collector_hours" valueRef={nextHours} y={-36} />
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
