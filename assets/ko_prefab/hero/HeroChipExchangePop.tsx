/*
 * Lays out the page where chips are traded: the number of chips on top and a long list of offers
 * below. HeroChipExchangePop gets the chip label and the list, while ChipTradeRow in the list's
 * row fills one offer and takes the click on its button.
 */
import { Body, Box, FILL, LongList, Name, Picture, PriceButton, Row } from '#/assets/kit'
import { Figure } from '#/assets/kit/coins'
import { Label, type Node, on, prefab, ref, Sprite } from '@/engine'
import { ChipTradeRow, HeroChipExchangePop } from '@/features/heroes/skills/HeroChipExchangePop'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [chips, list] = [ref(Label), ref(EntryList)]
  return (
    <Box name="HeroChipExchangePop" {...FILL}>
      <HeroChipExchangePop numLabel={chips} list={list} />
      <Figure before="skill_lable_014" valueRef={chips} top={28}>
        <Picture of="chip" size={48} />
      </Figure>
      <LongList ref={list} width={530} top={88} bottom={12}>
        <Trade />
      </LongList>
    </Box>
  )
})

/**
 * Serves as the child of the long list, so its refs belong to the row and are not shared with the
 * page.
 */
function Trade(): Node {
  const [icon, priceIcon, title, desc, price] = [ref(Sprite), ref(Sprite), ref(Label), ref(Label), ref(Label)]
  // The title overrides this width with 390, as it stands above the button. The text keeps 236 and
  // so runs from 112 to 348, just short of the button, which starts at 520 - 14 - 150 = 356.
  const words = { left: 112, width: 236, align: 'left' } as const
  return (
    <Row width={520} height={150}>
      <ChipTradeRow icon={icon} title={title} desc={desc} priceIcon={priceIcon} price={price} />
      <Picture ref={icon} width={88} height={88} left={14} y={3} />
      <Name ref={title} {...words} size={23} width={390} top={12} />
      <Body ref={desc} {...words} size={19} smallest={15} height={80} top={48} />
      <PriceButton
        name="trade"
        text="skill_lable_016"
        icon="chip"
        iconRef={priceIcon}
        priceRef={price}
        width={150}
        right={14}
        bottom={20}
        onClick={on(ChipTradeRow, 'goBtnClick')}
      />
    </Row>
  )
}
