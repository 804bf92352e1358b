/*
 * Draws the head of a rally entry: a framed figure on the left, with name, coordinates, state and
 * a countdown bar beside it. `RallyFace` stands on the root box and gets references to these
 * parts. Callers can override the size, but the parts keep their fixed offsets from the box.
 */
import { Label, Node, ProgressBar, ref, Sprite } from '@/engine'
import { RallyFace } from '@/features/rallies/RallyFace'
import { Fitted } from '@/ui/items/Fitted'
import { Box, type Holding, Inset, Name, Picture, Progress, Value } from '..'
import { Coordinates } from '../places'

/** A rally's target, place, state and countdown. `ref(RallyFace)` refers to it. */
export function Face({ children, ...place }: Holding): Node {
  const [name, where, state, time] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // `figure` and `model` are two ways to fill the same inset, each with its own `Fitted` of 112,
  // which leaves 8 on each side of the 128 frame. The countdown's label belongs to the bar,
  // through `textRef`.
  const [figure, model, bar] = [ref(Sprite), ref(Node), ref(ProgressBar)]
  return (
    <Box name="face" width={500} height={130} {...place}>
      <RallyFace
        enemyName={name}
        enemyIcon={figure}
        modelNode={model}
        toPos={where}
        marchState={state}
        marchTime={time}
        marchBar={bar}
      />
      <Inset width={128} height={128} x={-184}>
        <Box>
          <Fitted size={112} />
          <Node name="figure">
            <Sprite ref={figure} />
          </Node>
        </Box>
        <Box ref={model}>
          <Fitted size={112} />
        </Box>
      </Inset>
      <Name name="target" ref={name} size={28} x={-104} y={44} width={230} align="left" />
      <Picture of="pin" size={28} x={-92} y={4} />
      <Coordinates ref={where} x={-74} y={4} width={150} align="left" />
      <Value ref={state} size={21} x={246} y={-2} width={160} align="right" />
      <Progress ref={bar} textRef={time} color="yellow" width={354} x={72} y={-40} />
      {children}
    </Box>
  )
}
