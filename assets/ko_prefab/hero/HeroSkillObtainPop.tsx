/*
 * Shows three routes to a hero skill, one above the other, and sends each tap to its own handler
 * on the component. The component is given no refs, so the rows themselves are fixed.
 */
import { Box, FILL } from '#/assets/kit'
import { Route } from '#/assets/kit/hero/parts'
import { on, prefab } from '@/engine'
import { HeroSkillObtainPop } from '@/features/heroes/skills/HeroSkillObtainPop'

/**
 * Rows are 124 high and placed 138 apart (138, the middle, -138), which leaves 14 between them; a
 * taller row needs a wider step.
 */
const ROW = { go: 'skill_lable_013', height: 124 }

export default prefab(() => (
  <Box name="HeroSkillObtainPop" {...FILL}>
    <HeroSkillObtainPop />
    <Route
      name="research"
      icon="bookWar"
      title="heroSkill_016"
      {...ROW}
      y={138}
      onClick={on(HeroSkillObtainPop, 'goResearch')}
    />
    <Route
      name="rescue"
      icon="plaster"
      title="skill_lable_011"
      {...ROW}
      onClick={on(HeroSkillObtainPop, 'goRescue')}
    />
    <Route
      name="chips"
      icon="chip"
      title="skill_lable_012"
      {...ROW}
      y={-138}
      onClick={on(HeroSkillObtainPop, 'goExchange')}
    />
  </Box>
))
