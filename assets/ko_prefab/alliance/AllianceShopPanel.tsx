/*
 * Builds the alliance shop: the player's honour and a timer along the top, and below them a
 * three-column list of goods priced in honour. AllianceShopPanel receives the list, the purse and
 * the two labels, while each good is handled by an AllianceShopItem inside its own cell. Buying
 * therefore goes to the item, and only the honour tips go to the panel.
 */
import { Dialog, FingerRoom, Line, LongList, Snug, Timer } from '#/assets/kit'
import { HonourPurse } from '#/assets/kit/alliance/honour'
import { GoodCell, goodParts } from '#/assets/kit/goodCell'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { AllianceShopItem } from '@/features/allianceShop/AllianceShopItem'
import { AllianceShopPanel } from '@/features/allianceShop/AllianceShopPanel'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [list, purse, honour, time] = [ref(EntryList), ref(Node), ref(Label), ref(Label)]
  // The same parts must go to GoodCell, which lays them out, and to AllianceShopItem, which works
  // on them. A second `goodParts()` call would leave the item holding refs that no element fills.
  const good = goodParts()
  return (
    <Dialog name="AllianceShopPanel" title="102656" icon="honour" width={604} height={960}>
      <AllianceShopPanel list={list} BtnHonor={purse} labHonor={honour} lastTime={time} />
      <HonourPurse ref={purse} amountRef={honour} left={34} top={26}>
        <Button clickEvents={[on(AllianceShopPanel, 'onHonorTips')]} />
        <FingerRoom width={140} height={44} />
      </HonourPurse>
      <Line right={20} anchorX={1} top={24} height={40} gap={12}>
        <Snug text="102655" color="quiet" size={20} width={200} />
        <Timer textRef={time} />
      </Line>
      <LongList ref={list} width={548} top={84} bottom={10} columns={3} empty="shop_empty" emptyIcon="crate">
        <GoodCell
          parts={good}
          currency="honour"
          captions={['102061', '102062']}
          buy={() => on(AllianceShopItem, 'buyBtnClick')}
        >
          <AllianceShopItem {...good} />
        </GoodCell>
      </LongList>
    </Dialog>
  )
})
