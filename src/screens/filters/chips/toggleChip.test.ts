/*
 * Checks which positions are on after a press. A row holds those on before, the pressed one, the
 * options' values and the result, whose order counts too.
 */
import { toggleChip } from './toggleChip';

test.each<[string, number[], number, number[], number[]]>([
  ['chips keep the order of the presses', [2], 0, [5, 6, 7], [2, 0]],
  ['a press turns one off', [2, 0], 2, [5, 6, 7], [0]],
  ['the chip for all turns the others on', [1], 0, [0, 6, 7], [0, 1, 2]],
  ['and off', [0, 1, 2], 0, [0, 6, 7], []],
  ['it goes off with any other', [0, 1, 2], 1, [0, 6, 7], [2]],
  ['and on with the last', [1], 2, [0, 6, 7], [0, 1, 2]],
])('%s', (_, on, pressed, values, expected) => expect(toggleChip(on, pressed, values)).toEqual(expected));
