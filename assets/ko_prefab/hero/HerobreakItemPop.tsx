/*
 * Lets the player break a skill book into fragments: the book and what it becomes on top, the
 * count below, then cancel or confirm. Each change of the count calls the component's preview.
 */
import { Box, CountBar, FILL, Quiet } from '#/assets/kit'
import { Becomes } from '#/assets/kit/hero/parts'
import { CancelOrOk } from '#/assets/kit/hero/skills'
import { on, prefab, ref } from '@/engine'
import { HerobreakItemPop } from '@/features/heroes/skills/HerobreakItemPop'
import { CountPicker } from '@/ui/controls'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // Book and fragment are the two ends of the Becomes row, and the component gets the same cells,
  // so it can fill them when the count changes.
  const [book, fragment, picker] = [ref(PropItem), ref(PropItem), ref(CountPicker)]
  return (
    <Box name="HerobreakItemPop" {...FILL}>
      <HerobreakItemPop bookCell={book} fragmentCell={fragment} picker={picker} />
      <Becomes from={book} to={fragment} top={40} />
      <Quiet text="hero_how_many" size={23} top={234} />
      <CountBar ref={picker} width={510} top={274} onChange={on(HerobreakItemPop, 'preview')} />
      <CancelOrOk
        onCancel={on(HerobreakItemPop, 'cancelClick')}
        onOk={on(HerobreakItemPop, 'confirmClick')}
      />
    </Box>
  )
})
