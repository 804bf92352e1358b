/*
 * Builds a scrolling help dialog from numbered texts, without a feature component of its own.
 * Numbers found in HEADINGS become a line with a picture, the others plain body text.
 */
import { Body, Dialog, Line, List, Picture, type PictureName, Snug } from '#/assets/kit'
import { prefab } from '@/engine'
import { BaseUI } from '@/ui'

const TEXTS = 21
/** The texts that are headings, by their number. */
const HEADINGS: Record<number, PictureName> = {
  1: 'globe',
  3: 'clock',
  6: 'missile',
  10: 'cannon',
  13: 'trophy',
  15: 'crown',
}

const paragraphs = () =>
  Array.from({ length: TEXTS }, (_, i) => {
    // Numbers start at 1 while i starts at 0: i = 0 gives kingdom_help_001 with the globe, i = 1
    // gives kingdom_help_002 without an icon.
    const [text, icon] = [`kingdom_help_${String(i + 1).padStart(3, '0')}`, HEADINGS[i + 1]]
    if (!icon) return <Body text={text} width={500} align="left" anchorX={0.5} />
    return (
      <Line height={60}>
        <Picture of={icon} size={46} />
        <Snug text={text} color="name" size={28} width={440} />
      </Line>
    )
  })

export default prefab(() => (
  <Dialog name="ThroneHelpPopup" title="kingdom_001" icon="help" color="violet" width={596} height={920}>
    <BaseUI />
    <List width={530} top={14} bottom={12}>
      {paragraphs()}
    </List>
  </Dialog>
))
