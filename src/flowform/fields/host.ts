import { createContext, useContext, type ReactNode } from 'react'
import type { AttachFile } from '@/components/attach'
import type { formEffects } from '../formEffects'
import type { Control } from '../record/control'
import type { Cell } from '../record/layout'
import type { FormRecord } from '../record/record'

/** What fields ask their form to do: the effects that keep its record. */
type FormAction = {
  [Name in keyof typeof formEffects]: { type: Name } & Parameters<(typeof formEffects)[Name]>[0]
}[keyof typeof formEffects]

/** The page around the fields. It stays the same while somebody types, or all fields would be drawn anew. */
export interface FieldHost {
  act: (action: FormAction) => void
  /** Each field stands under its question. */
  isQuestionnaire: boolean
  openFile: (file: AttachFile) => void
  /** The form is shown as it is, and can't be filled in. */
  isPreview?: boolean
  /** Files that are read say who has uploaded them, and when. */
  namesUploader?: boolean
}

/** What each kind of field gets. */
export interface FieldProps {
  record: FormRecord
  cell: Cell
  control: Control
  /** Whether the person may change it. */
  isEditable: boolean
  /** What the row of the field says of it; nothing where its question stands above. */
  title: { label?: ReactNode }
}

export const FieldHostContext = createContext<FieldHost | undefined>(undefined)

export function useFieldHost(): FieldHost {
  const host = useContext(FieldHostContext)
  if (!host) throw new Error('Fields stand within a form')
  return host
}
