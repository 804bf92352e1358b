import { Body, Chip, Picture, PriceButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ShopCellComponent } from '@/features/shop/shelf/ShopCellComponent'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  const [good, currency, limit] = [ref(PropItem), ref(Sprite), ref(Node)]
  const [name, price, left] = [ref(Label), ref(Label), ref(Label)]
  const buy = () => on(ShopCellComponent, 'buyBtnClick')
  return (
    <Picture name="good" of="kit/row" width={170} height={206}>
      <ShopCellComponent
        propItem={good}
        nameLabel={name}
        priceLabel={price}
        costSprite={currency}
        canBuyCountNode={limit}
        canBuyCountLabel={left}
      />
      <KeyButton clickEvents={[buy()]} />
      <Thing ref={good} width={86} y={46} />
      <Body ref={name} color="name" size={19} smallest={14} width={156} height={42} y={-20} />
      <PriceButton
        size="s"
        color="yellow"
        width={146}
        y={-68}
        icon="gold"
        iconRef={currency}
        priceRef={price}
        onClick={buy()}
      />
      <Chip ref={limit} textRef={left} top={-4} right={-2} width={150} />
    </Picture>
  )
})
