/*
 * Draws a policy as a card that is a single button, and a placeholder with the same card layout
 * for the time of loading. The pages decide on labels, match and further content; a row reads
 * nothing itself and reports a tap through `onOpen`.
 */
import { ProgressCircle, Skeleton } from 'antd-mobile'
import type { ReactNode } from 'react'
import type { Policy } from '@/services/policy'
import './policy-row.css'

interface PolicyRowProps {
  policy: Policy
  /**
   * Shown in the given order and without a limit, so the caller decides how many there are.
   */
  labels: readonly string[]
  /** In percent; nothing at 0. */
  match?: number
  onOpen: () => void
  /** Below the labels. */
  children?: ReactNode
}

/** A policy in a list. */
export const PolicyRow = ({ policy, labels, match, onOpen, children }: PolicyRowProps) => (
  <button type="button" className="card policy-row" onClick={onOpen}>
    <span className="policy-row-text">
      <span className="item-title two-lines">{policy.Title || policy.ShortName}</span>
      <PolicyLabels labels={labels} />
      {children}
    </span>
    {match ? (
      <ProgressCircle className="policy-match" percent={match}>
        <strong>{match}%</strong>
        匹配度
      </ProgressCircle>
    ) : null}
  </button>
)

/** Until policies have come. */
export const PolicyRowsPlaceholder = () => (
  <div aria-hidden="true">
    {[1, 2, 3, 4, 5].map(i => (
      <div key={i} className="card policy-row">
        <span className="policy-row-text">
          <Skeleton animated className="policy-row-line" />
          <Skeleton animated className="policy-row-line" />
        </span>
      </div>
    ))}
  </div>
)

/**
 * Labels are keyed by position because two may read the same, and not every caller removes
 * duplicates. Without labels no empty box is left behind.
 */
export const PolicyLabels = ({ labels }: { labels: readonly string[] }) =>
  labels.length > 0 && (
    <span className="policy-labels">
      {labels.map((label, i) => (
        <span key={i} className="tag one-line">
          {label}
        </span>
      ))}
    </span>
  )
