import { failed } from '../failures'
import type { Component } from '../node/Component'

/** Components that wait for their start hook, and those with a call each frame, in the order of enabling. */
class FrameCalls {
  private starting: Component[] = []
  private updating: (Component | null)[] = []
  private readonly places = new Map<Component, number>()

  add(component: Component): void {
    if (component.start && !component.started) this.starting.push(component)
    if (!component.update) return
    this.places.set(component, this.updating.length)
    this.updating.push(component)
  }

  remove(component: Component): void {
    const place = this.places.get(component)
    if (place === undefined) return
    this.places.delete(component)
    this.updating[place] = null
  }

  runStarts(): void {
    if (this.starting.length === 0) return
    const due = this.starting
    this.starting = []
    for (const component of due) {
      if (!component.running || component.started) continue
      component.started = true
      try {
        component.start!()
      } catch (error) {
        failed(error, 'start', component)
      }
    }
  }

  /** A component enabled during the round has its first update in the next frame, after its start. */
  runUpdates(dt: number): void {
    const count = this.updating.length
    for (let i = 0; i < count; i++) {
      const component = this.updating[i]
      if (!component || (component.start && !component.started)) continue
      try {
        component.update!(dt)
      } catch (error) {
        failed(error, 'update', component)
      }
    }
    if (this.updating.length > 2 * this.places.size + 16) this.closeGaps()
  }

  private closeGaps() {
    this.updating = this.updating.filter(component => component !== null)
    this.updating.forEach((component, place) => {
      this.places.set(component!, place)
    })
  }
}

export const frameCalls = new FrameCalls()
