/*
 * Builds the full-screen scouting notice: a veil, a radar and a text, with WorldMapScoutPanel on
 * the root.
 */
import { Box, FILL, Picture, Title, Veil } from '#/assets/kit'
import { turn } from '#/assets/motion/clips'
import { Animation, prefab } from '@/engine'
import { WorldMapScoutPanel } from '@/features/world/scouting/WorldMapScoutPanel'

/**
 * The Animation sits on the inner picture, so the sweep turns while the radar under it stands
 * still.
 */
export default prefab(() => (
  <Box name="WorldMapScoutPanel" {...FILL}>
    <WorldMapScoutPanel />
    <Veil />
    <Picture of="world/radar" y={60}>
      <Picture of="world/radar_sweep">
        <Animation defaultClip={turn('sweep', 1.5)} playOnLoad={true} />
      </Picture>
    </Picture>
    <Title text="scout_under_way" size={33} width={520} y={-140} />
  </Box>
))
