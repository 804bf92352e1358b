import { Label, ref, Sprite } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'

/** The references that a `WelfareCard` binds. */
export const welfareParts = () => ({
  headSpr: ref(Avatar),
  nameLabel: ref(Label),
  descLabel: ref(Label),
  itemSpr: ref(Sprite),
  itemNumLabel: ref(Label),
})
