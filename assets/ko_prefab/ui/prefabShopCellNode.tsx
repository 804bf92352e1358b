/*
 * Builds one shop cell, with ShopCellComponent placed inside the GoodCell that draws it.
 */
import { buttonFaces } from '#/assets/kit'
import { GoodCell, goodParts } from '#/assets/kit/goodCell'
import { on, prefab, ref, Sprite } from '@/engine'
import { ShopCellComponent } from '@/features/shop/shelf/ShopCellComponent'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // parts is spread into the component and also given to GoodCell, so both hold the same refs. A
  // second goodParts() call would leave the component with refs nobody fills.
  const [parts, currency, price] = [goodParts(), ref(Sprite), ref(KeyButton)]
  return (
    <GoodCell
      parts={parts}
      currency="gold"
      currencyRef={currency}
      buttonRef={price}
      buy={() => on(ShopCellComponent, 'buyBtnClick')}
    >
      <ShopCellComponent
        {...parts}
        costSprite={currency}
        priceKey={price}
        priceFaces={{ coins: buttonFaces('green', 's'), gold: buttonFaces('yellow', 's') }}
      />
    </GoodCell>
  )
})
