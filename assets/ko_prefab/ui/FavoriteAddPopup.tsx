/*
 * Offers three kinds of favourite as options, with one button that calls onAddBtnClick. The
 * component gets the toggles of two options; the first one starts on and has no ref.
 */
import { Dialog, Option, Options, TextButton } from '#/assets/kit'
import { on, prefab, ref, Toggle } from '@/engine'
import { FavoriteAddPopup } from '@/features/world/favorites/FavoriteAddPopup'

export default prefab(() => {
  // Through these two refs the usual choice can be read only as neither being on.
  const [friend, enemy] = [ref(Toggle), ref(Toggle)]
  return (
    <Dialog name="FavoriteAddPopup" title="102358" icon="heart" width={480} height={470}>
      <FavoriteAddPopup friendToggle={friend} enemyToggle={enemy} />
      <Options y={56}>
        <Option name="usual" text="102355" on={true} width={380} y={78} />
        <Option name="friend" ref={friend} text="102356" width={380} />
        <Option name="enemy" ref={enemy} text="102357" width={380} y={-78} />
      </Options>
      <TextButton
        name="add"
        text="102447"
        size="l"
        bottom={28}
        onClick={on(FavoriteAddPopup, 'onAddBtnClick')}
      />
    </Dialog>
  )
})
