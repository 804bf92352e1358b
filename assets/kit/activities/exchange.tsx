/*
 * Lays out what is paid on the left, an arrow, what is received, and the button with a count above
 * it. `ActivityExchangeCellComponent` gets two holders, two inactive templates, the count and the
 * button by ref, and also handles the click.
 */
import { Button, Label, Node, on, ref } from '@/engine'
import { ActivityExchangeCellComponent } from '@/features/activities'
import { Box, Line, Picture, Quiet, Snug, TextButton } from '..'
import { Thing } from '../things'

/** The row of an exchange, as the template of a `LongList`. `ActivityExchangeCellComponent.init` fills it. */
export function ExchangePlate({ width = 546 }: { width?: number }): Node {
  // The plural refs are the holders, empty here; the singular ones are the templates, which start
  // inactive.
  const [costs, rewards, cost, reward] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [count, button] = [ref(Label), ref(Button)]
  // The row's left edge, as x counts from its middle. With 546 it is -273, which puts the costs at
  // -201, the arrow at -111 and the rewards at -21; a wider row keeps them at the same distance
  // from the edge.
  const left = -width / 2
  return (
    <Picture name="trade" of="kit/row" width={width} height={128}>
      <ActivityExchangeCellComponent
        costHolder={costs}
        rewardHolder={rewards}
        costTemplate={cost}
        rewardTemplate={reward}
        countLabel={count}
        exchangeBtn={button}
      />
      <Box ref={costs} name="costs" x={left + 72} y={3} />
      <Picture of="next" size={52} x={left + 162} y={3} />
      <Box ref={rewards} name="rewards" x={left + 252} y={3} />
      <Quiet ref={count} name="left" width={200} right={14} y={36} />
      <TextButton
        name="exchange"
        ref={button}
        text="101107"
        width={184}
        right={22}
        y={-16}
        onClick={on(ActivityExchangeCellComponent, 'exchangeBtnClick')}
      />
      <Box ref={cost} name="cost" active={false}>
        <Thing />
        <Line name="lay" gap={0} y={-33}>
          <Snug name="haveCount" size={23} outline={0.2} width={64} />
          <Snug name="costCount" size={23} width={50} />
        </Line>
      </Box>
      <Thing ref={reward} active={false} />
    </Picture>
  )
}
