/*
 * Draws a buff row with its icon and effect text, plus a price key and a progress bar when
 * `forSale` is set. `ThroneBuffCellComponent` gets the sale references only in that case, so it
 * must manage without them. A tap on the price key calls its `onActiveBtnClick`.
 */
import { Label, Node, on, ProgressBar, ref, Sprite } from '@/engine'
import { ThroneBuffCellComponent } from '@/features/throne/kingdom/ThroneBuffCellComponent'
import { Progress } from '../amounts'
import type { Holding } from '../Box'
import { PriceButton } from '../buttons'
import { Row } from '../lists'
import { Body } from '../texts'

/** A buff of the kingdom. One that is `forSale` also has its price, or its time while it runs. */
export function BuffCell({ forSale, width = 520, ...place }: Holding & { forSale?: boolean }): Node {
  const [effect, icon] = [ref(Label), ref(Sprite)]
  // The keys are spread as props, so they must match the component's. At width 520 the text runs
  // from 94 to 350 and the bar starts at 520 - 14 - 150 = 356. The bar starts inactive because the
  // key takes the same place.
  const sale = {
    progressBar: ref(ProgressBar),
    progress: ref(Label),
    btnActivation: ref(Node),
    labPrice: ref(Label),
  }
  return (
    <Row name="buff" {...place} width={width} pictureRef={icon}>
      <ThroneBuffCellComponent buffEffect={effect} buffIcon={icon} {...(forSale && sale)} />
      <Body
        ref={effect}
        size={23}
        left={94}
        width={width - (forSale ? 264 : 110)}
        height={64}
        y={3}
        align="left"
      />
      {forSale && [
        <Progress
          ref={sale.progressBar}
          textRef={sale.progress}
          width={150}
          right={14}
          y={3}
          active={false}
        />,
        <PriceButton
          ref={sale.btnActivation}
          name="btnActivation"
          text="kingdom_074"
          icon="gold"
          priceRef={sale.labPrice}
          width={166}
          scale={0.9}
          right={12}
          y={3}
          onClick={on(ThroneBuffCellComponent, 'onActiveBtnClick')}
        />,
      ]}
    </Row>
  )
}
