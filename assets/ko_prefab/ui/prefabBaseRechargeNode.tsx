/*
 * Builds a full-size page with a titled poster on top and a grid of packs. The page component
 * drives the grid through the list ref, while the cell component, written once inside the grid,
 * gets the refs of a cell's parts.
 */
import { Box, Chip, FILL, Multiple, Picture, TextButton, Title } from '#/assets/kit'
import { OfferStage } from '#/assets/kit/offers'
import { PackGrid, packParts } from '#/assets/kit/packs'
import { Label, Node, on, prefab, ref } from '@/engine'
import { BaseRechargeCellComponent } from '@/features/offers/packs/BaseRechargeCellComponent'
import { BaseRechargeComponent } from '@/features/offers/packs/BaseRechargeComponent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The same parts object goes to PackGrid and, spread, to the cell component, so both work with
  // the same refs.
  const [list, parts] = [ref(EntryList), packParts()]
  // The x2 box starts active and the free box inactive. The free box brings its own button, whose
  // click goes to the cell component, not to the page's.
  const [double, free, count] = [ref(Node), ref(Node), ref(Label)]
  return (
    <Box name="BaseRecharge" {...FILL}>
      <BaseRechargeComponent list={list} />
      <OfferStage top={18} picture="UI/ko_common/gold_pack_6">
        <Title text="gold_packs_title" size={42} width={290} left={28} top={106} align="left" />
      </OfferStage>
      <PackGrid ref={list} parts={parts}>
        <BaseRechargeCellComponent
          {...parts}
          doubleNode={double}
          freeGoldNode={free}
          freeCountLabel={count}
        />
        <Box name="x2" ref={double}>
          <Multiple text="base_recharge_2" x={52} y={36} scale={0.65} />
          <Chip text="base_recharge_1" y={-38} width={150} scale={0.85} />
        </Box>
        <Box name="free" ref={free} active={false}>
          <Picture of="video" size={96} y={12} />
          <Chip textRef={count} y={-36} width={150} />
          <TextButton
            text="102167"
            size="s"
            width={148}
            y={-76}
            onClick={on(BaseRechargeCellComponent, 'buyBtnClick')}
          />
        </Box>
      </PackGrid>
    </Box>
  )
})
