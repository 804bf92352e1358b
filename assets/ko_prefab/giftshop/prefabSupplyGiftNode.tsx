/*
 * Wraps one instance of the supplies prefab in a list that fills the page.
 */
import { Box, FILL, List } from '#/assets/kit'
import { instantiate, prefab } from '@/engine'
import Supplies from '../ui/prefabSupplyGiftCell'

export default prefab(() => (
  <Box name="SupplyGift" {...FILL}>
    <List width={564} top={14} bottom={8}>
      {instantiate(Supplies)}
    </List>
  </Box>
))
