/*
 * Builds a scrolling list of twelve rule texts, drawing the numbers in HEADINGS as ribbons and the
 * rest as left-aligned sentences.
 */
import { Body, Dialog, List, Ribbon } from '#/assets/kit'
import { prefab } from '@/engine'
import { ActivityWarhammerDetailPanel } from '@/features/eventGames/rallyBoss/ActivityWarhammerDetailPanel'

/** The numbers of the rules' texts that are headings; the others are sentences. */
const HEADINGS = [1, 3, 7, 10]

export default prefab(() => (
  <Dialog name="ActivityWarhammerDetail" title="warhammer_rules" height={840}>
    <ActivityWarhammerDetailPanel />
    <List width={510} top={20} bottom={16} gap={12}>
      {Array.from({ length: 12 }, (_, i) => {
        // Text numbers start at 1 and have three digits: i = 0 gives warhammer_guide_001 and i =
        // 11 gives warhammer_guide_012.
        const text = `warhammer_guide_${String(i + 1).padStart(3, '0')}`
        return HEADINGS.includes(i + 1) ? (
          <Ribbon text={text} color="blue" width={340} />
        ) : (
          <Body text={text} width={490} align="left" anchorX={0.5} />
        )
      })}
    </List>
  </Dialog>
))
