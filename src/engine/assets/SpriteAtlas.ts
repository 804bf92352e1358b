/*
 * Keeps frames in a map by name. Adding a name again replaces its frame, and an unknown name gives
 * null, not undefined.
 */
import type { SpriteFrame } from './SpriteFrame'
import type { Texture } from './Texture'

/** Named frames of one texture. */
export class SpriteAtlas {
  private readonly frames = new Map<string, SpriteFrame>()

  constructor(
    public name = '',
    public texture: Texture | null = null,
  ) {}

  getSpriteFrame(name: string): SpriteFrame | null {
    return this.frames.get(name) ?? null
  }

  addSpriteFrame(name: string, frame: SpriteFrame): void {
    this.frames.set(name, frame)
  }
}
