/*
 * Builds a small dialog with a prompt, a gold amount beside a picture of a pack, and a button that
 * calls buyBtnClick on the component.
 */
import { Body, Dialog, Line, Picture, Snug, TextButton } from '#/assets/kit'
import { Label, on, prefab, ref } from '@/engine'
import { GrowthFundUnBuyTipsComponent } from '@/features/growthFund/GrowthFundUnBuyTipsComponent'

export default prefab(() => {
  // The amount has no text here; it depends on the component, which gets the label as goldLabel.
  const gold = ref(Label)
  return (
    <Dialog name="GrowthFundUnBuyTips" title="102077" width={520} fit={true}>
      <GrowthFundUnBuyTipsComponent goldLabel={gold} />
      <Body text="102078" size={25} width={430} height={70} />
      <Line height={130} gap={14}>
        <Picture of="UI/ko_common/gold_pack_4" size={130} />
        <Snug name="gold" ref={gold} color="news" size={52} width={220} />
      </Line>
      <TextButton
        name="buyButton"
        text="102075"
        size="l"
        onClick={on(GrowthFundUnBuyTipsComponent, 'buyBtnClick')}
      />
    </Dialog>
  )
})
