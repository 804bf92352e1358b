import { Box, Head, Picture, Screen, Segment, Segments, Title } from '#/assets/kit'
import { WornFrame } from '#/assets/kit/playerHead'
import { Ranking, rankRowParts } from '#/assets/kit/ranking'
import { Button, Node, on, prefab, type Ref, ref, Sprite, Toggle } from '@/engine'
import { PodiumFigure } from '@/features/otherPlayers/ranks/PodiumFigure'
import { PowerRankComponent } from '@/features/otherPlayers/ranks/PowerRankComponent'
import { RankingList, RankRow } from '@/ui/ranking'

const STAGE = { top: 62, height: 370 }
/** The first, second and third: where each stands, and how far above the stage's middle his top disc lies. */
const STEPS = [
  { x: 0, foot: -8 },
  { x: -186, foot: -24 },
  { x: 186, foot: -40 },
]

function Step({ x, foot, ref: step }: { x: number; foot: number; ref: Ref<RankRow> }): Node {
  const parts = rankRowParts()
  const [bust, face, framed] = [ref(Sprite), ref(Sprite), ref(Node)]
  const worn = ref(Sprite)
  return (
    <Box name="winner" ref={step} x={x} width={180} height={STAGE.height} active={false}>
      <RankRow {...parts} />
      <Button clickEvents={[on(RankRow, 'btnClick')]} pressedScale={1} />
      <Box name="figure" ref={parts.head} y={foot}>
        <PodiumFigure sprite={face} frame={worn} bust={bust} framed={framed} />
        <Picture ref={bust} name="bust" width={190} height={210} anchorY={0} y={-15} />
        <Head ref={framed} pictureRef={face} width={116} y={58}>
          <WornFrame ref={worn} />
        </Head>
        <Picture ref={parts.badge} name="badge" width={30} height={34} x={50} y={10} />
      </Box>
      <Picture ref={parts.rankSprite} name="medal" width={56} height={71} y={-76} />
      <Title ref={parts.rankLabel} name="rank" width={56} y={-70} />
      <Picture ref={parts.selfBgSpriteNode} name="own" of="kit/row_own" width={176} height={58} y={-146} />
      <Title ref={parts.nameLabel} name="name" size={23} width={168} y={-130} />
      <Title ref={parts.areaLabel} name="note" active={false} />
      <Title ref={parts.powerLabel} name="score" size={21} color="news" width={150} y={-156} />
    </Box>
  )
}

export default prefab(() => {
  const [ranking, players, alliances] = [ref(RankingList), ref(Toggle), ref(Toggle)]
  const podium = STEPS.map(() => ref(RankRow))
  return (
    <Screen name="PowerRankPanel" title="102289" icon="trophy">
      <PowerRankComponent ranking={ranking} toggles={[players, alliances]} />
      <Segments width={574} top={0}>
        <Segment
          ref={players}
          text="118740"
          on={true}
          onSelect={on(PowerRankComponent, 'onClickPersonalRankBtn')}
        />
        <Segment ref={alliances} text="118742" onSelect={on(PowerRankComponent, 'onClickAllianceRankBtn')} />
      </Segments>
      <Picture name="stage" of="ranking/stage" width={578} {...STAGE}>
        {STEPS.map((step, i) => (
          <Step ref={podium[i]!} {...step} />
        ))}
      </Picture>
      <Ranking
        ref={ranking}
        podium={podium}
        paper={true}
        caption="100097"
        width={578}
        top={STAGE.top + STAGE.height + 12}
        bottom={0}
      />
    </Screen>
  )
})
