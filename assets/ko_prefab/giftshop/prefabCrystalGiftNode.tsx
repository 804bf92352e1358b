/*
 * Lays out the crystal packs page: a stage with title, text and a details button on top, and a
 * grid of packs below. CrystalGiftComponent gets the list and the two texts of the stage.
 */
import { Box, FILL, IconButton } from '#/assets/kit'
import { OfferStage } from '#/assets/kit/offers'
import { PackGrid, packParts } from '#/assets/kit/packs'
import { Label, on, prefab, ref } from '@/engine'
import { CrystalGiftCellComponent } from '@/features/offers/packs/CrystalGiftCellComponent'
import { CrystalGiftComponent } from '@/features/offers/packs/CrystalGiftComponent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The same parts go to the grid, which draws them, and to CrystalGiftCellComponent inside it,
  // which fills them, so both must get this one object.
  const [list, parts, first, second] = [ref(EntryList), packParts(), ref(Label), ref(Label)]
  return (
    <Box name="CrystalGift" {...FILL}>
      <CrystalGiftComponent list={list} descLabel1={first} descLabel2={second} />
      <OfferStage
        top={18}
        quality={4}
        titleRef={first}
        textRef={second}
        picture="UI/ko_common/crystal_pack_6"
      >
        <IconButton
          name="detailBtn"
          icon="info"
          color="cream"
          left={26}
          bottom={28}
          onClick={on(CrystalGiftComponent, 'openDetail')}
        />
      </OfferStage>
      <PackGrid ref={list} parts={parts}>
        <CrystalGiftCellComponent {...parts} />
      </PackGrid>
    </Box>
  )
})
