/*
 * Builds the notice that a boss is on its way. It shares its layout with the other boss notice but
 * has one button, which opens the rewards, and its own wording after the time.
 */
import { TextButton } from '#/assets/kit'
import { BossTipDialog, bossTipParts } from '#/assets/kit/world/bossTip'
import { on, prefab } from '@/engine'
import { WorldBossComeTipPanel } from '@/features/worldBoss/tips/WorldBossComeTipPanel'

export default prefab(() => {
  const parts = bossTipParts()
  return (
    <BossTipDialog
      name="WorldBossComeTipPanel"
      tip={<WorldBossComeTipPanel {...parts} />}
      parts={parts}
      afterTime="bossWillArrive"
    >
      <TextButton
        name="rewards"
        text="102534"
        color="blue"
        size="l"
        width={280}
        onClick={on(WorldBossComeTipPanel, 'onClickCheckRewardBtn')}
      />
    </BossTipDialog>
  )
})
