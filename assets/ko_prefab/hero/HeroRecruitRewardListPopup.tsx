/*
 * Builds a dialog around one shelf list; the ref on that list is also the popup component's only
 * input, so the component fills the shelves and the dialog just frames them.
 */
import { Dialog } from '#/assets/kit'
import { ShelfList } from '#/assets/kit/hero/shelves'
import { prefab, ref } from '@/engine'
import { HeroRecruitRewardListPopup } from '@/features/heroes/recruit/HeroRecruitRewardListPopup'
import { Shelves } from '@/features/heroes/widgets/Shelves'

export default prefab(() => {
  const shelves = ref(Shelves)
  return (
    <Dialog name="HeroRecruitRewardListPopup" title="hero_UI001" icon="gift" height={860}>
      <HeroRecruitRewardListPopup shelves={shelves} />
      <ShelfList ref={shelves} top={16} bottom={10} />
    </Dialog>
  )
})
