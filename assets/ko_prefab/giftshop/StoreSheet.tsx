import { Body, Box, FILL, Line, Paper, Picture, Quiet, TextButton, Value, Veil } from '#/assets/kit'
import { BlockInput, Label, on, prefab, ref } from '@/engine'
import { StoreSheet } from '@/features/offers/pay/StoreSheet'

// Plainer than the game's own panels, since it stands for the phone's.
export default prefab(() => {
  const [name, price] = [ref(Label), ref(Label)]
  return (
    <Box name="StoreSheet" {...FILL}>
      <StoreSheet nameLabel={name} priceLabel={price} />
      <Veil />
      <Paper width={600} height={440} bottom={20}>
        <BlockInput />
        <Quiet text="store_title" size={22} top={22} />
        <Picture of="kit/divider" width={540} top={62} />
        <Value name="offer" ref={name} size={30} width={520} top={84} />
        <Value name="price" ref={price} size={64} width={520} top={128} />
        <Body text="store_no_money" color="quiet" width={520} height={70} top={224} />
        <Line bottom={28} height={78} gap={20}>
          <TextButton
            name="cancel"
            text="store_cancel"
            color="blue"
            size="l"
            onClick={on(StoreSheet, 'close')}
          />
          <TextButton name="pay" text="store_pay" size="l" onClick={on(StoreSheet, 'pay')} />
        </Line>
      </Paper>
    </Box>
  )
})
