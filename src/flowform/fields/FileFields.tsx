/*
 * Draws the fields that hold files and pictures. Without `record.files` they are upload controls,
 * which report what was uploaded through `act`; with it they list what is stored under the code of
 * the control. A field with files offered by the designer takes a third way and shows those
 * read-only in both cases.
 */
import { Attach, AttachView, ImageUpload, Upload, type AttachFile, type AttachProps } from '@/components/attach'
import { Row } from '@/corekit'
import { readArgs } from '../answers'
import type { Control } from '../record/control'
import { accessOf, type FormRecord } from '../record/record'
import { takesOnePicture } from '../record/validation'
import { useFieldHost, type FieldProps } from './host'
import { StoredFiles, StoredPictures } from './StoredFiles'

const MOST_PICTURES = 120

/** The files of a field are bound to the state of the form, told apart by their place in it. */
function useFiles(record: FormRecord, { ControlCode: code }: Control): AttachProps {
  const { act } = useFieldHost()
  return {
    tableName: 'KXFlowState',
    customType: record.index.attachTypes.get(code),
    isUnasked: !accessOf(record, code).isVisible,
    uploadSuccess: ids => act({ type: 'setFiles', code, ids }),
    fileSuccess: files => act({ type: 'countFiles', code, files }),
  }
}

/** Files that the park offers with the form, such as templates: the designer names the record that they belong to. */
function offered({ ControlType, DefaultHidValue }: Control): AttachProps | undefined {
  // `typeof null` is 'object' too, so both checks have to pass before the binding is taken apart.
  // Whatever isn't an object makes the field an ordinary one.
  const binding = ControlType === 'MainFileControl' ? readArgs(DefaultHidValue) : undefined
  if (typeof binding !== 'object' || binding === null) return undefined
  const { tableName, tableId, customType } = binding as AttachProps
  return { tableName, tableId, customType, readonly: true }
}

export function FileField({ record, control, title }: FieldProps) {
  const { openFile } = useFieldHost()
  const own = useFiles(record, control)
  const given = offered(control)
  // Offered files are named by a table and an id of their own, so they go on to `Attach` even
  // where `record.files` is there.
  if (record.files && !given) return <StoredFiles files={record.files[control.ControlCode]} {...title} />
  const open = (_: string, file: AttachFile) => openFile(file)
  // The offered binding replaces the field's own as a whole. It brings no callbacks, so these
  // files are not reported to the form.
  return (
    <Attach {...(given ?? own)}>
      <Row {...title} extra={<Upload />} />
      <AttachView openfileurl={open} />
    </Attach>
  )
}

export function PictureField({ record, control, title }: FieldProps) {
  const files = useFiles(record, control)
  if (record.files) return <StoredPictures files={record.files[control.ControlCode]} {...title} />
  return (
    <Row {...title}>
      <ImageUpload {...files} fileNumLimit={takesOnePicture(control) ? 1 : MOST_PICTURES} />
    </Row>
  )
}
