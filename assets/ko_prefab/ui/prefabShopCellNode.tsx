import { GoodCell, goodParts } from '#/assets/kit/goodCell'
import { on, prefab, ref, Sprite } from '@/engine'
import { ShopCellComponent } from '@/features/shop/shelf/ShopCellComponent'

export default prefab(() => {
  const [parts, currency] = [goodParts(), ref(Sprite)]
  return (
    <GoodCell
      parts={parts}
      currency="gold"
      currencyRef={currency}
      buy={() => on(ShopCellComponent, 'buyBtnClick')}
    >
      <ShopCellComponent {...parts} costSprite={currency} />
    </GoodCell>
  )
})
