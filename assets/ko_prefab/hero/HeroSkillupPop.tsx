/*
 * Shows a skill book as it is and as it would become, with a count picker and a confirm button
 * below. Moving the picker calls the component's progressChange, and the button calls its
 * sythensisClick.
 */
import { Box, CountBar, FILL, Picture, TextButton } from '#/assets/kit'
import { BookPlate } from '#/assets/kit/hero/skills'
import { on, prefab, ref } from '@/engine'
import { HeroSkillupPop } from '@/features/heroes/skills/HeroSkillupPop'
import { SkillBookView } from '@/features/heroes/skills/SkillBookView'
import { CountPicker } from '@/ui/controls'

export default prefab(() => {
  // Both plates are the same kind of view, told apart only by their ref: now stands at the top,
  // next 140 below it, and the arrow between them is turned a quarter to suit the stacking.
  const [now, next, picker] = [ref(SkillBookView), ref(SkillBookView), ref(CountPicker)]
  return (
    <Box name="HeroSkillupPop" {...FILL}>
      <HeroSkillupPop nowView={now} nextView={next} picker={picker} />
      <BookPlate ref={now} top={20} />
      <BookPlate ref={next} top={160} />
      <Picture of="next" angle={-90} size={52} top={126} x={190} />
      <CountBar ref={picker} width={510} bottom={98} onChange={on(HeroSkillupPop, 'progressChange')} />
      <TextButton
        name="confirm"
        text="hero_compose"
        size="l"
        width={280}
        bottom={14}
        onClick={on(HeroSkillupPop, 'sythensisClick')}
      />
    </Box>
  )
})
