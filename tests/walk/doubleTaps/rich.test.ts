/*
 * Registers the double-tap walk for the rich player alone.
 */
import { doubleTapsTest } from './doubleTapsTest'

doubleTapsTest('rich')
