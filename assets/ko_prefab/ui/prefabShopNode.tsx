/*
 * Builds the shop page: a three-column list whose cell is an instance of the shop cell prefab,
 * handed to ShopComponent by ref.
 */
import { Box, FILL, LongList } from '#/assets/kit'
import { instantiate, prefab, ref } from '@/engine'
import { ShopComponent } from '@/features/shop/shelf/ShopComponent'
import { EntryList } from '@/ui/lists'
import ShopCell from './prefabShopCellNode'

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Box name="ShopNode" {...FILL}>
      <ShopComponent list={list} />
      <LongList ref={list} width={548} top={12} bottom={8} columns={3}>
        {instantiate(ShopCell)}
      </LongList>
    </Box>
  )
})
