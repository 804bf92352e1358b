import { clearTimer, director, imageFiles, setTimer } from '@/engine'
import { Task } from './Task'

/** The longest wait, in milliseconds. On a slow connection a scene with gaps is better than none. */
const PATIENCE = 3000

/** Waits for the pictures that are on their way, so that a scene is uncovered whole. It never fails. */
export class PicturesTask extends Task {
  override begin(): void {
    super.begin()
    if (this.begun || this.done) return
    this.begun = true
    // Only drawing tells what the scene shows.
    director.once('draw', () => setTimer(() => this.waitForPictures()))
  }

  private waitForPictures() {
    const complete = () => this.callListener('onCompleted')
    if (imageFiles.underWay.size === 0) return complete()
    const timer = setTimer(complete, PATIENCE)
    void Promise.allSettled(imageFiles.underWay).then(() => {
      clearTimer(timer)
      setTimer(complete)
    })
  }
}
