import { Box, Picture } from '#/assets/kit'
import { pulse, turn } from '#/assets/motion/clips'
import { glitter } from '#/assets/motion/particles'
import { Animation, ParticleSystem, prefab } from '@/engine'

/** The treasure above the chests of the add-up recharge. */
export default prefab(() => (
  <Box name="Effect_chongzhi_qilin">
    <Picture of="kit/rays" size={330}>
      <Animation defaultClip={turn('rays', 20)} playOnLoad={true} />
    </Picture>
    <Picture of="UI/ko_common/gold_pack_5" size={150} x={-140} y={-40} />
    <Picture of="UI/ko_common/gold_pack_6" size={150} x={140} y={-40} />
    <Picture of="image/treasure/1900002_open" size={250}>
      <Animation defaultClip={pulse('chest')} playOnLoad={true} />
    </Picture>
    <Box>
      <ParticleSystem settings={glitter} />
    </Box>
  </Box>
))
