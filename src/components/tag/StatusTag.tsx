import type { ReactNode } from 'react'
import './status-tag.css'

/** Colour by kind of state: something waits, is under way or passed, is over, or went wrong. */
type StatusKind = 'waiting' | 'active' | 'over' | 'refused'

/** Every state that applications, orders, invoices and activities are said to be in. */
const KINDS = {
  待受理: 'waiting',
  待审核: 'waiting',
  待填报: 'waiting',
  待支付: 'waiting',
  待评价: 'waiting',
  待退款: 'waiting',
  待开票: 'waiting',
  报名中: 'waiting',
  处理中: 'active',
  审核通过: 'active',
  已通过: 'active',
  已入住: 'active',
  待使用: 'active',
  预登记: 'active',
  进行中: 'active',
  已完成: 'over',
  已取消: 'over',
  已开票: 'over',
  退款成功: 'over',
  未发布: 'over',
  未开始: 'over',
  已结束: 'over',
  已退回: 'refused',
  审核失败: 'refused',
  退款失败: 'refused',
} as const satisfies Record<string, StatusKind>

export type StatusWord = keyof typeof KINDS

/** The colour of a state that the server names. */
export const statusKind = (word: string): StatusKind | undefined => KINDS[word as StatusWord]

/** One of these words in its colour, or any other text. */
export const StatusTag = (props: { word: StatusWord } | { kind: StatusKind; children: ReactNode }) => {
  const [kind, text] = 'word' in props ? [KINDS[props.word], props.word] : [props.kind, props.children]
  return <span className={`tag status-tag status-tag-${kind}`}>{text}</span>
}
