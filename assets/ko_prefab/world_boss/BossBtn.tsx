/*
 * Builds the boss button for the main screen, with a picture and a label.
 */
import { Box, Picture, Title } from '#/assets/kit'
import { Feature, WORDS } from '#/assets/kit/hud/buttons'
import { Label, Node, on, prefab, ref } from '@/engine'
import { BossBtn } from '@/features/worldBoss/tips/BossBtn'

/**
 * The script sits on the outer box and just the inner button starts hidden, so the script's own
 * node stays active while the button is off.
 */
export default prefab(() => {
  const [button, label] = [ref(Node), ref(Label)]
  return (
    <Box name="BossBtn" width={84} height={92}>
      <BossBtn bossBtn={button} bossBtnLabel={label} />
      <Feature ref={button} name="bossBtn" active={false} onClick={on(BossBtn, 'onBossBtnClick')}>
        <Picture of="image/world_unit/boss_1" size={60} y={14} />
        <Title ref={label} size={18} width={WORDS} height={48} y={-22} />
      </Feature>
    </Box>
  )
})
