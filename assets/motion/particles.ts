import { Color, type ParticleSettings, ParticleSpace } from '@/engine'

type Settings = Partial<ParticleSettings>

const fadeTo = (hex: string) => Color.fromHex(`${hex}00`)

/** Gold sparks from one burst: something was won, merged or finished. */
export const sparks: Settings = {
  duration: 0.12,
  total: 24,
  rate: 200,
  life: [0.6, 0.2],
  angle: [90, 180],
  speed: [260, 120],
  gravityY: -420,
  startSize: [14, 5],
  startColor: Color.fromHex('#ffe27a'),
  endColor: fadeTo('#ff9a2e'),
  additive: true,
}

/** Paper snippets over a feast. */
export const confetti: Settings = {
  duration: 1.2,
  total: 70,
  rate: 60,
  life: [2.4, 0.5],
  x: [0, 280],
  angle: [90, 40],
  speed: [300, 140],
  gravityY: -380,
  startSize: [13, 4],
  endSize: 10,
  rotation: [0, 180],
  spin: [0, 360],
  startColor: Color.fromHex('#f0a050'),
  startColorVariance: Color.fromHex('#0f6050'),
  endColor: fadeTo('#f0a050'),
}

/** Small lights that rise around something precious, without end. */
export const glitter: Settings = {
  total: 12,
  life: [1.3, 0.4],
  space: ParticleSpace.Node,
  x: [0, 45],
  y: [0, 45],
  speed: [25, 15],
  startSize: [9, 4],
  startColor: Color.fromHex('#fff3c0'),
  endColor: fadeTo('#ffd75e'),
  additive: true,
}

/** Dust where something heavy was set down. */
export const dust: Settings = {
  duration: 0.1,
  total: 14,
  rate: 140,
  life: [0.5, 0.15],
  x: [0, 40],
  angle: [90, 80],
  speed: [90, 40],
  gravityY: -60,
  startSize: [14, 4],
  endSize: [34, 8],
  startColor: Color.fromHex('#e6d6b2b0'),
  endColor: fadeTo('#e6d6b2'),
}
