/*
 * Opens the science tree, and the research panel by bare id or with conditions.
 */
import { UI } from '@/ui'

export default {
  'Science tree': () => UI.OpenUI('SciencePanel'),
  Research: () => UI.OpenUI('ScienceLearnPanel', 311_008),
  'Research: a prerequisite': () =>
    UI.OpenUI('ScienceLearnPanel', { id: 321_006, conditions: [{ id: 320_006, conditions: [] }] }),
}
