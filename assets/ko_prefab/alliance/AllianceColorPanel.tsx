/*
 * Shows the alliance colours as a grid of tinted swatches, where a tap passes the colour's id to
 * the panel component and a button confirms.
 */
import { Box, Dialog, Picture, Selected, TextButton } from '#/assets/kit'
import { GameTools } from '@/core/tools'
import { COLOR_NUM } from '@/data/alliance'
import { Button, Node, on, prefab, ref } from '@/engine'
import { AllianceColorPanel } from '@/features/alliance/form/AllianceColorPanel'

const COLUMNS = 5
/**
 * Side of a square cell. Index 7 goes to column 7 % 5 = 2, so x = 0, and to the lower row at y =
 * -50, and it stands for colour id 8.
 */
const STEP = 100

export default prefab(() => {
  // marks[i] belongs to colour id i + 1, which the click handler receives as a string. The grid
  // has two rows, so COLOR_NUM must not exceed 10: index 10 would land on top of index 5. The - 2
  // that centres the columns also depends on COLUMNS being 5.
  const marks = Array.from({ length: COLOR_NUM }, () => ref(Node))
  return (
    <Dialog name="AllianceColorPanel" title="league_setting_002" fit={true}>
      <AllianceColorPanel marks={marks} />
      <Box name="ItemContent" width={COLUMNS * STEP} height={2 * STEP}>
        {marks.map((mark, i) => (
          <Box
            name={String(i + 1)}
            width={STEP}
            height={STEP}
            x={((i % COLUMNS) - 2) * STEP}
            y={(i < COLUMNS ? 0.5 : -0.5) * STEP}
          >
            <Button clickEvents={[on(AllianceColorPanel, 'onColorItemClick', String(i + 1))]} />
            <Picture
              name="icon"
              of="image/alliance/swatch"
              size={80}
              tint={GameTools.getAllianceColorByColorId(i + 1)}
            />
            <Selected name="select" ref={mark} scale={0.85} />
          </Box>
        ))}
      </Box>
      <TextButton name="confirm" text="102252" size="l" onClick={on(AllianceColorPanel, 'onSureClick')} />
    </Dialog>
  )
})
