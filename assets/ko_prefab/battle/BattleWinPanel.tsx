/*
 * Celebrates a won battle with turning rays, confetti and a victory banner, and below them the
 * rewards and up to three buttons. BattleNewWinPanel gets the reward row, a cell to fill it with,
 * and the nodes it may need to show or hide; the buttons call back into it. The effects need no
 * code from the panel, since their animations play on load.
 */
import { Box, Column, FILL, ItemCell, Line, Picture, Ribbon, TextButton, Title, Veil } from '#/assets/kit'
import { OutcomeBanner } from '#/assets/kit/battle/outcome'
import { pulse, turn } from '#/assets/motion/clips'
import { confetti } from '#/assets/motion/particles'
import { Animation, Node, on, ParticleSystem, picture, prefab, ref, Sprite } from '@/engine'
import { BattleNewWinPanel } from '@/features/battle/result/BattleNewWinPanel'

export default prefab(() => {
  // `cell` is an inactive pattern for one reward and `row` is the parent meant for its copies. The
  // pattern stands outside the row, so it takes up no place among the rewards.
  const [veil, cell, row] = [ref(Node), ref(Node), ref(Node)]
  const [title, next, captive] = [ref(Node), ref(Node), ref(Node)]
  // The sprite on the captive button starts as the video picture. `getArmyIcon` offers the panel
  // two pictures to choose from by position, video at 0 and share at 1, so their order matters.
  const icon = ref(Sprite)
  // Later siblings are drawn over earlier ones: the veil comes first, then rays, glow and
  // confetti, with the banner on top. The button column is anchored at its top edge, so it hangs
  // down from y -170 however many buttons it holds.
  return (
    <Box name="BattleWinPanel" {...FILL}>
      <BattleNewWinPanel
        backNode={veil}
        prefabNode={cell}
        prefabParent={row}
        tongguanjiangli={title}
        btnNextBattle={next}
        btn_getArmy={captive}
        icon={icon}
        getArmyIcon={[picture('icon/video'), picture('icon/share')]}
      />
      <Veil ref={veil} />
      <Picture of="kit/rays" scale={2.2} y={300}>
        <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
      </Picture>
      <Picture of="kit/glow" scale={3} y={300} />
      <Box y={370}>
        <ParticleSystem settings={confetti} />
      </Box>
      <OutcomeBanner of="victory" y={300} />
      {/* Gains and the spent energy rise from the row's own place, above title and cells, to below the banner. */}
      <Line ref={row} name="rewards" gap={14} y={70} />
      <Ribbon ref={title} text="102019" color="blue" width={300} y={18} />
      <ItemCell ref={cell} active={false} quality={1} of="gift" count={1} y={-144} />
      <Column gap={22} anchorY={1} y={-170}>
        <TextButton
          name="btnNextBattle"
          ref={next}
          text="102020"
          size="l"
          width={320}
          onClick={on(BattleNewWinPanel, 'NextBattle')}
        >
          <Animation defaultClip={pulse('next')} playOnLoad={true} />
          <Title name="nextlevel" size={22} width={320} y={58} color="news" />
        </TextButton>
        <TextButton
          name="btn_getArmy"
          ref={captive}
          text="102022"
          size="l"
          width={320}
          color="blue"
          onClick={on(BattleNewWinPanel, 'GetArmy')}
        >
          <Picture ref={icon} of="video" size={58} x={-152} y={30} angle={10} />
        </TextButton>
        <TextButton
          name="btn_back"
          text="102003"
          color="blue"
          width={240}
          onClick={on(BattleNewWinPanel, 'compeleClick')}
        />
      </Column>
    </Box>
  )
})
