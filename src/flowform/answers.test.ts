/*
 * Checks that recordsIn turns the shapes listed below into a flat list of records, and that a page
 * without Items, or no answer, gives an empty list.
 */
import { expect, test } from 'vitest'
import { recordsIn } from './answers'

const row = { ID: 1 }

test.each<[string, unknown, object[]]>([
  ['a list', [row, row], [row, row]],
  ['a page', { Items: [row], TotalItems: 1 }, [row]],
  ['a page that leaves its empty rows out', { TotalItems: 0, TotalPages: 0 }, []],
  ['a list with a page in it', [{ Items: [row] }], [row]],
  ['a list with an empty page in it', [{ Items: '', TotalItems: 0 }], []],
  ['a single record', row, [row]],
  ['nothing', undefined, []],
])('%s', (_, answer, records) => expect(recordsIn(answer)).toEqual(records))
