import { director, type Node, Scene, stage } from '@/engine'
import { startView } from '@/engine/view/startView'
import { finish } from './manySprites'

/**
 * Shows the two sides of a measurement in turns, so that each frame draws just the side that is measured. Returns
 * what rests after each step.
 */
export async function inTurns(ours: Node, bare: Node): Promise<() => void> {
  const frame = document.createElement('div')
  frame.style.cssText = 'width:64px;height:114px'
  document.body.append(frame)
  const scene = new Scene()
  scene.addChild(ours)
  scene.addChild(bare)
  stage.run(scene)
  director.paused = true
  const { renderer } = await startView(frame)
  const turn = (isOurs: boolean) => {
    ours.active = isOurs
    bare.active = !isOurs
    // The first picture after a change has more to do.
    director.frame(0)
    finish(renderer.gl)
  }
  turn(true)
  return () => {
    finish(renderer.gl)
    turn(!ours.active)
  }
}
