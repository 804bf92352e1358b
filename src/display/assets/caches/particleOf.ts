/*
 * Converts an exported particle description into the engine's settings and starts a system with
 * them. `getParticle` calls it for remote particles on each lookup, so every call without a system
 * creates another node, which the caller has to place in the scene.
 */
import { Color, Node, type ParticleSettings, ParticleSpace, ParticleSystem, type Spread } from '@/engine'

/** A particle system as a drawing tool exports it: numbers by name, and a flag. */
export type ParticleDescription = Readonly<Record<string, any>>

const ONE = 1
const ORBITING = 1

/** Sets up and starts a particle system as described: that of a component, or one on a node of its own. */
export function particleOf(data: ParticleDescription, ps?: ParticleSystem | null): ParticleSystem {
  const node = ps?.node ?? new Node(data.configName)
  // Reuses the system already on the node, so repeated calls with the same one don't stack
  // components.
  const system = node.getComponent(ParticleSystem) ?? node.addComponent(ParticleSystem)
  system.settings = settingsOf(data)
  system.restart()
  return system
}

function settingsOf(data: ParticleDescription): Partial<ParticleSettings> {
  // Pairs a value with its variance: speed 60 and speedVariance 10 give [60, 10]. The two
  // accelerations name theirs explicitly because those keys are shortened.
  const spread = (middle: string, variance = `${middle}Variance`): Spread => [
    data[middle] ?? 0,
    data[variance] ?? 0,
  ]
  // Channels are scaled from 0–1 to 0–255, so 0.5 becomes 127.5. A missing channel counts as 0,
  // alpha included.
  const color = (name: string) =>
    new Color(...(['Red', 'Green', 'Blue', 'Alpha'].map(part => 255 * (data[name + part] ?? 0)) as Rgba))
  return {
    space: data.absolutePosition === true ? ParticleSpace.World : ParticleSpace.Node,
    duration: data.duration,
    total: data.maxParticles,
    life: spread('particleLifespan'),
    x: [0, data.sourcePositionVariancex],
    y: [0, data.sourcePositionVariancey],
    angle: spread('angle'),
    speed: spread('speed'),
    gravityX: data.gravityx,
    gravityY: data.gravityy,
    radialAcceleration: spread('radialAcceleration', 'radialAccelVariance'),
    tangentialAcceleration: spread('tangentialAcceleration', 'tangentialAccelVariance'),
    orbit:
      data.emitterType === ORBITING
        ? {
            startRadius: spread('maxRadius'),
            endRadius: spread('minRadius'),
            degreesPerSecond: spread('rotatePerSecond'),
          }
        : null,
    startSize: spread('startParticleSize'),
    endSize: spread('finishParticleSize'),
    startColor: color('startColor'),
    startColorVariance: color('startColorVariance'),
    endColor: color('finishColor'),
    endColorVariance: color('finishColorVariance'),
    additive: data.blendFuncDestination === ONE,
  }
}

type Rgba = [number, number, number, number]
