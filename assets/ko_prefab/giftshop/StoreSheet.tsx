/*
 * Lays out a payment sheet with the offer's name, its price and a fixed note below. StoreSheet is
 * handed to the phone-like frame as its sheet and gets the two labels. Cancelling calls its close
 * and the large button calls its pay.
 */
import { Body, TextButton, Value } from '#/assets/kit'
import { PhoneSheet } from '#/assets/kit/phoneSheet'
import { Label, on, prefab, ref } from '@/engine'
import { StoreSheet } from '@/features/offers/pay/StoreSheet'

export default prefab(() => {
  const [name, price] = [ref(Label), ref(Label)]
  return (
    <PhoneSheet
      name="StoreSheet"
      title="store_title"
      sheet={<StoreSheet nameLabel={name} priceLabel={price} />}
      onCancel={on(StoreSheet, 'close')}
      action={<TextButton name="pay" text="store_pay" size="l" onClick={on(StoreSheet, 'pay')} />}
    >
      <Value name="offer" ref={name} size={30} width={520} top={84} />
      <Value name="price" ref={price} size={64} width={520} top={128} />
      <Body text="store_no_money" color="quiet" width={520} height={70} top={224} />
    </PhoneSheet>
  )
})
