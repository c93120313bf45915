/*
 * Draws the two heads a policy page can have. The full one shows labels, the tags that fit by
 * class, and a list of dated facts with the source; the short one shows tags and views. Both put
 * the labels that don't belong in the first row behind the same small arrow, and take the same
 * props so that the page can swap them.
 */
import { type MouseEvent, type ReactNode } from 'react'
import { Icon } from '@/components/icon/Icon'
import { formatDate, isWebAddress, openUrlBrowser, Popover } from '@/corekit'
import type { Policy, PolicyTagClass } from '@/services/policy'
import { PolicyLabels } from './PolicyRow'
import { validityOf } from './validity'

interface HeadProps {
  policy: Policy
  /** All tags by class, for those that the policy carries. */
  classes: readonly PolicyTagClass[] | undefined
}

/** What a policy is about, where it comes from and how long it holds. */
export function PolicyHead({ policy, classes = [] }: HeadProps) {
  const { Title, ShortName, PublishTime, SourceUrl, KeyWords, ApplyTags = [] } = policy
  // Empty pieces are dropped: "a,,b" gives a and b, and a policy without key words gives an empty
  // list.
  const keywords = KeyWords?.split(',').filter(Boolean) ?? []
  // Key words take precedence, and the Set drops repeated ones: "a,b,a" gives two labels. Without
  // key words, the names of the first two tags stand in.
  const labels = keywords.length ? new Set(keywords) : ApplyTags.slice(0, 2).map(({ Name }) => Name)
  // Keeps from each class the tags that the policy carries, matched by ID, and drops classes left
  // with none. If a class has the tags 1, 2 and 3 and the policy 2, 3 and 7, the names of 2 and 3
  // remain.
  const fits = classes
    .map(({ ClassName, FitTags = [] }) => ({
      ClassName,
      names: FitTags.filter(({ ID }) => ApplyTags.some(tag => tag.ID === ID)).map(({ TagName }) => TagName),
    }))
    .filter(({ names }) => names.length)
  // A fact with an empty value is skipped when drawn, name included, so a policy without SourceUrl
  // has no 来源地址 row.
  const facts = [
    ['发布日期', formatDate(PublishTime)],
    ['有效期限', validityOf(policy)],
    ['来源地址', SourceUrl && <Source address={SourceUrl} />],
  ] as const
  return (
    <section className="policy-head">
      <h2 className="detail-title">{Title}</h2>
      <div className="policy-head-labels">
        <PolicyLabels labels={[...labels]} />
        {fits.length > 0 && (
          <More label="适用标签">
            <dl className="policy-fits">
              {fits.map(({ ClassName, names }) => (
                <div key={ClassName}>
                  <dt className="caption">{ClassName}：</dt>
                  <dd>
                    <PolicyLabels labels={names} />
                  </dd>
                </div>
              ))}
            </dl>
          </More>
        )}
      </div>
      {ShortName && <p>{ShortName}</p>}
      <dl className="policy-facts">
        {facts.map(([name, value]) => value && <Fact key={name} name={name} value={value} />)}
      </dl>
    </section>
  )
}

/**
 * A fragment keeps each name and value directly inside the surrounding dl, with no element
 * between.
 */
const Fact = ({ name, value }: { name: string; value: ReactNode }) => (
  <>
    <dt>{name}</dt>
    <dd>{value}</dd>
  </>
)

/** A link only if it leads into the web: the address is typed by hand. */
function Source({ address }: { address: string }) {
  if (!isWebAddress(address)) return address
  const open = (event: MouseEvent) => {
    // Without the bridge of a host app the link opens by itself. With it, the default is stopped
    // first and the address handed to openUrlBrowser; otherwise the link would be followed as
    // well.
    if (!window.WebViewJavascriptBridge) return
    event.preventDefault()
    openUrlBrowser(address)
  }
  return (
    <a href={address} target="_blank" rel="noopener noreferrer" onClick={open}>
      {address}
    </a>
  )
}

/** The shorter head: its tags, and how often it was read. */
export function InterpretationHead({ policy }: HeadProps) {
  // Of five names, two stand in the head and three behind the arrow; with two or fewer there is no
  // arrow. Views of 0 are shown, as just undefined hides them.
  const names = (policy.ApplyTags ?? []).map(({ Name }) => Name)
  return (
    <section className="policy-head">
      <h2 className="detail-title">{policy.Title}</h2>
      <div className="policy-head-labels">
        <PolicyLabels labels={names.slice(0, 2)} />
        {names.length > 2 && (
          <More label="更多标签">
            <PolicyLabels labels={names.slice(2)} />
          </More>
        )}
        {policy.Views !== undefined && (
          <span className="caption policy-views" aria-label={`${policy.Views}次浏览`}>
            <Icon name="eye" size={16} />
            {policy.Views}
          </span>
        )}
      </div>
    </section>
  )
}

/** A small arrow with more below it; another tap closes it. */
function More({ label, children }: { label: string; children: ReactNode }) {
  // The button holds nothing but an icon, so the label is what gives it a name for screen readers.
  return (
    <Popover content={children}>
      <button type="button" className="policy-more" aria-label={label}>
        <Icon name="caret-down-fill" size={14} />
      </button>
    </Popover>
  )
}
