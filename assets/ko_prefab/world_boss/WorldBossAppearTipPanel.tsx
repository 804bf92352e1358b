/*
 * Builds the notice that a boss has appeared, on the shared BossTipDialog layout, with a favourite
 * button and a find button.
 */
import { IconButton, TextButton } from '#/assets/kit'
import { BossTipDialog, bossTipParts } from '#/assets/kit/world/bossTip'
import { on, prefab } from '@/engine'
import { WorldBossAppearTipPanel } from '@/features/worldBoss/tips/WorldBossAppearTipPanel'

export default prefab(() => {
  // The same refs go to the tip script and to the dialog, so both work on one set of labels; a
  // second call would make an unconnected set.
  const parts = bossTipParts()
  return (
    <BossTipDialog
      name="WorldBossAppearTipPanel"
      tip={<WorldBossAppearTipPanel {...parts} />}
      parts={parts}
      afterTime="102532"
    >
      <IconButton
        name="favorite"
        icon="heart"
        color="cream"
        size="l"
        onClick={on(WorldBossAppearTipPanel, 'onClickFavorBtn')}
      />
      <TextButton
        name="find"
        text="102520"
        color="blue"
        size="l"
        width={280}
        onClick={on(WorldBossAppearTipPanel, 'onClickSearchBtn')}
      />
    </BossTipDialog>
  )
})
