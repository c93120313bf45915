import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react'
import type Squire from 'squire-rte'
import { cleanRichText, readRichText } from './richText'
import './rich-text-editor.css'

interface RichTextEditorProps {
  /** Taken while there is no text in the editor; what the person types is its own. */
  value: string
  placeholder: string
  /** Gets the whole text as HTML, "" when there is none. */
  onChange?: (html: string) => void
}

/** Kept in the text itself, so these can't be the variables of our style. */
const SIZES = { 小: '13px', 标准: '16px', 大: '20px', 特大: '24px' }
const COLORS = { 黑色: '#14252b', 青色: '#007a8b', 蓝色: '#0b66b8', 橙色: '#b84a00', 红色: '#c91d29' }

/** A text with some formatting. The editor itself is loaded with the first field that needs one. */
export function RichTextEditor({ value, placeholder, onChange }: RichTextEditorProps) {
  const area = useRef<HTMLDivElement>(null)
  const latest = useRef(onChange)
  const held = useRef('')
  const [editor, setEditor] = useState<Squire>()
  const [isEmpty, setEmpty] = useState(!value)
  const [hasFailed, setFailed] = useState(false)
  const [menu, setMenu] = useState<'size' | 'color'>()
  useEffect(() => {
    latest.current = onChange
  })

  const load = useCallback(async () => {
    const { default: Editor } = await import('squire-rte').catch(() => {
      setFailed(true)
      return { default: undefined }
    })
    const root = area.current
    if (!Editor || !root) return
    const made = new Editor(root, { sanitizeToDOMFragment: cleanRichText })
    made.addEventListener('input', () => {
      const html = readRichText(root, made.getHTML())
      // The editor also tells of the text that it was given.
      if (html === held.current) return
      held.current = html
      setEmpty(!html)
      latest.current?.(html)
    })
    setEditor(made)
  }, [])
  useEffect(() => void load(), [load])
  useEffect(() => () => editor?.destroy(), [editor])
  // What the form fetches for it may come after the editor.
  useEffect(() => {
    if (!editor || !value || held.current) return
    editor.setHTML(value)
    held.current = readRichText(editor.getRoot(), editor.getHTML())
    setEmpty(false)
  }, [editor, value])

  const retry = () => {
    setFailed(false)
    void load()
  }

  const tool = (name: string, act: (editor: Squire) => void, look: ReactNode = name) => (
    // The text keeps the focus, and with it the keyboard and what is marked.
    <button
      key={name}
      type="button"
      aria-label={name}
      disabled={!editor}
      onPointerDown={event => event.preventDefault()}
      onMouseDown={event => event.preventDefault()}
      onClick={() => editor && act(editor)}
    >
      {look}
    </button>
  )
  const apply = (change: () => void) => {
    change()
    setMenu(undefined)
  }

  return (
    <div className="rich-text-editor">
      <div className="rich-text-tools" role="toolbar" aria-label="文字格式">
        {tool('加粗', text => (text.hasFormat('B') ? text.removeBold() : text.bold()), <b>B</b>)}
        {tool('下划线', text => (text.hasFormat('U') ? text.removeUnderline() : text.underline()), <u>U</u>)}
        {tool('字号', () => setMenu(menu === 'size' ? undefined : 'size'))}
        {tool('颜色', () => setMenu(menu === 'color' ? undefined : 'color'))}
        {tool('编号', text => (text.hasFormat('OL') ? text.removeList() : text.makeOrderedList()))}
      </div>
      {menu === 'size' && (
        <div className="rich-text-tools">
          {Object.entries(SIZES).map(([name, size]) => tool(name, text => apply(() => text.setFontSize(size))))}
        </div>
      )}
      {menu === 'color' && (
        <div className="rich-text-tools">
          {Object.entries(COLORS).map(([name, color]) =>
            tool(name, text => apply(() => text.setTextColor(color)), <span style={{ background: color }} />),
          )}
        </div>
      )}
      {hasFailed && (
        <button type="button" onClick={retry}>
          编辑器加载失败，点击重试
        </button>
      )}
      <div
        ref={area}
        className={`rich-text-area ${isEmpty ? 'is-empty' : ''}`}
        role="textbox"
        aria-multiline
        aria-label={placeholder}
        data-placeholder={placeholder}
      />
    </div>
  )
}
