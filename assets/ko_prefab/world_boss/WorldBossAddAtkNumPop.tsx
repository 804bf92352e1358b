/*
 * Builds the dialog that sells one more attack on the boss. WorldBossAddAtkNumPanel holds the
 * question, the price and the button.
 */
import { Body, Dialog, Picture, PriceButton } from '#/assets/kit'
import { Button, Label, on, prefab, ref } from '@/engine'
import { WorldBossAddAtkNumPanel } from '@/features/worldBoss/popup/WorldBossAddAtkNumPanel'

export default prefab(() => {
  // The question and price have no text here and the button starts disabled, so nothing can be
  // bought until the script has set it up.
  const [price, question, buy] = [ref(Label), ref(Label), ref(Button)]
  return (
    <Dialog name="WorldBossAddAtkNumPop" title="boss_one_more" width={480} height={450}>
      <WorldBossAddAtkNumPanel numLabel={price} descLabel={question} buyButton={buy} />
      <Picture of="image/world_unit/boss_1" size={150} top={18} />
      <Body ref={question} size={24} width={400} height={70} y={-24} />
      <PriceButton
        name="buy"
        ref={buy}
        text="102447"
        icon="gold"
        priceRef={price}
        disabled={true}
        bottom={24}
        onClick={on(WorldBossAddAtkNumPanel, 'onClickBuyAtkNumBtn')}
      />
    </Dialog>
  )
})
