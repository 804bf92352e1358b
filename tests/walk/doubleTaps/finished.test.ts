/*
 * Registers the double-tap walk for the finished player alone.
 */
import { doubleTapsTest } from './doubleTapsTest'

doubleTapsTest('finished')
