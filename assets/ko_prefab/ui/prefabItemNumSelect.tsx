/*
 * Builds a dialog for choosing how many of an item to buy. The item and its texts stand on top,
 * the count bar below them, and two buttons at the bottom. A change on the count bar calls
 * drawTotal on ItemNumSelectComponent, which also gets the picker itself and the labels.
 */
import {
  buttonFaces,
  Column,
  CountBar,
  Dialog,
  Inset,
  Line,
  Name,
  PriceButton,
  TextButton,
  Value,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ItemNumSelectComponent } from '@/features/shop/ItemNumSelectComponent'
import { CountPicker, KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'

/**
 * x is minus half the width, so change the two together.
 */
const WORDS = { width: 330, x: -165, align: 'left' } as const

export default prefab(() => {
  // The currency sprite is the icon on the buy button. It starts as gold, and the component can
  // reach it.
  const [good, picker, currency] = [ref(PropItem), ref(CountPicker), ref(Sprite)]
  // The total stands on the buy button, apart from price and cost in the inset.
  const [name, price, cost, total] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The component gets buy as a KeyButton, along with a yellow and a green set of faces in size l
  // to dress it with. The other button is passed as a plain node.
  const [buy, goTo] = [ref(KeyButton), ref(Node)]
  return (
    <Dialog name="ItemNumSelectPanel" title="102099" height={476}>
      <ItemNumSelectComponent
        propItem={good}
        nameLabel={name}
        priceLabel={price}
        costLabel={cost}
        picker={picker}
        buyBtn={buy}
        buyFaces={{ gold: buttonFaces('yellow', 'l'), other: buttonFaces('green', 'l') }}
        goldNumLabel={total}
        currencyIcon={currency}
        gotoBtnNode={goTo}
      />
      <Inset width={504} height={160} top={26}>
        <Thing ref={good} width={120} left={20} />
        <Column x={76} gap={2}>
          <Name ref={name} size={29} {...WORDS} />
          <Value ref={price} size={23} {...WORDS} />
          <Value ref={cost} size={23} {...WORDS} />
        </Column>
      </Inset>
      <CountBar ref={picker} width={500} top={204} onChange={on(ItemNumSelectComponent, 'drawTotal')} />
      <Line bottom={22} height={78} gap={16}>
        <TextButton
          ref={goTo}
          text="102223"
          color="blue"
          size="l"
          onClick={on(ItemNumSelectComponent, 'gotoClick')}
        />
        <PriceButton
          name="buy"
          ref={buy}
          text="102075"
          icon="gold"
          iconRef={currency}
          priceRef={total}
          onClick={on(ItemNumSelectComponent, 'buyBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
