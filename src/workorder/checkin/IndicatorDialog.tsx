/*
 * Asks for name, figure and date of one indicator in a dialog. The draft is held here and reaches
 * the parent through onAdd once it is complete, while the parent decides whether the dialog is
 * open.
 */
import { List } from 'antd-mobile'
import { useState } from 'react'
import { isValid } from '@/components/form/isValid'
import { Button, DatePicker, DialogWindow, formatDate, InputRow, Row, Validators } from '@/corekit'
import type { Indicator } from './checkIn.model'

interface IndicatorDialogProps {
  open: boolean
  onClose: () => void
  onAdd: (indicator: Indicator) => void
}

/**
 * Serves as the first draft and as the blank one after each addition.
 */
const EMPTY: Indicator = { Title: '', Count: '', Date: '' }

/** Adds a figure by which a product is measured. */
export function IndicatorDialog({ open, onClose, onAdd }: IndicatorDialogProps) {
  const [indicator, setIndicator] = useState(EMPTY)
  // Merges one field into the draft, leaving the other two as they were.
  const change = (data: Partial<Indicator>) => setIndicator({ ...indicator, ...data })
  // An incomplete draft leaves the dialog open with its input. Clearing the draft after onAdd
  // makes the next opening start blank; cancelling does not clear it, so an unfinished draft is
  // still there.
  const add = () => {
    const isReady = isValid(
      Validators.required(indicator.Title, '指标名称'),
      Validators.required(indicator.Count, '指标数据'),
      Validators.required(indicator.Date, '截止日期'),
    )
    if (!isReady) return
    onAdd(indicator)
    setIndicator(EMPTY)
    onClose()
  }
  return (
    <DialogWindow
      open={open}
      onClose={onClose}
      title="产品指标"
      footer={
        <>
          <Button onClick={onClose}>取消</Button>
          <Button color="primary" onClick={add}>
            确定
          </Button>
        </>
      }
    >
      <List>
        <InputRow placeholder="请输入指标名称(必填)" value={indicator.Title} onChange={Title => change({ Title })} />
        <InputRow placeholder="请输入指标数据(必填)" value={indicator.Count} onChange={Count => change({ Count })} />
        <DatePicker
          title="选择日期"
          value={indicator.Date}
          onOk={day => change({ Date: formatDate(day, 'yyyy/MM/dd') })}
        >
          {trigger => <Row placeholder="请选择截止时间(必选)" {...trigger} />}
        </DatePicker>
      </List>
    </DialogWindow>
  )
}
