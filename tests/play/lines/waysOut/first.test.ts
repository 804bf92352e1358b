/*
 * Tries the panels whose index in builtPanels divides evenly by three.
 */
import { waysOutTest } from './waysOutTest'

waysOutTest(0)
