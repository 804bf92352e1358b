/*
 * Lays out a small panel with a skill name, a row for chips and a cancel/confirm pair. The two
 * refs join the pieces: the HeroForgottenSkillPop component receives them as fields while the
 * visible nodes further down fill them.
 */
import { Box, FILL, Line, Name } from '#/assets/kit'
import { CancelOrOk } from '#/assets/kit/hero/skills'
import cell from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroForgottenSkillPop } from '@/features/heroes/skills/HeroForgottenSkillPop'

export default prefab(() => {
  const [skill, chips] = [ref(Label), ref(Node)]
  return (
    <Box name="HeroForgottenSkillPop" {...FILL}>
      <HeroForgottenSkillPop skillLabel={skill} content={chips} propItem={cell} />
      <Name ref={skill} size={28} width={440} top={34} />
      <Line ref={chips} y={12} gap={14} />
      <CancelOrOk
        onCancel={on(HeroForgottenSkillPop, 'cancelClick')}
        onOk={on(HeroForgottenSkillPop, 'confirmClick')}
      />
    </Box>
  )
})
