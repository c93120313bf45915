import { FootBar } from 'components/bar/FootBar'
import { MarkButton } from 'components/mark/MarkButton'
import { Button } from 'corekit'
import type { ReactNode } from 'react'
import './detail-foot.css'

interface DetailFootProps {
  /** Whether the record has come: before that, nothing here could do its work. */
  isReady: boolean
  onConsult: () => void
  favorite: ReactNode
  onApply: () => void
}

/** What somebody can do with an institution or a product. */
export const DetailFoot = ({ isReady, onConsult, favorite, onApply }: DetailFootProps) => (
  <div className="detail-foot" inert={!isReady}>
    <FootBar>
      <MarkButton icon="headset" label="咨询" text="咨询" onTap={onConsult} />
      {favorite}
      <Button color="primary" size="large" disabled={!isReady} onClick={onApply}>
        服务申请
      </Button>
    </FootBar>
  </div>
)
