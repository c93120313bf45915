import { Fragment } from 'react'
import { Checkbox } from '@/corekit'

interface ConsentProps {
  /** Whose agreement it is, where the text says so. */
  product?: string
  /** The titles of the texts by their relative address. */
  texts: Record<string, string>
  open: (path: string) => void
  checked: boolean
  onChange: (checked: boolean) => void
}

/** The box below the form, with the texts that one agrees to. */
export const Consent = ({ product = '', texts, open, checked, onChange }: ConsentProps) => (
  <Checkbox className="sign-in-consent" checked={checked} onChange={onChange}>
    我已阅读并同意{product}
    {Object.entries(texts).map(([path, title], i) => (
      <Fragment key={path}>
        {i > 0 && '及'}
        <a role="link" tabIndex={0} onClick={() => open(path)}>
          《{title}》
        </a>
      </Fragment>
    ))}
  </Checkbox>
)
