import { Button } from '@/corekit'
import './reset-confirm-bar.css'

/** At the foot of a drawer in which several things can be chosen. */
export const ResetConfirmBar = ({ reset, sureSearch }: { reset?: () => void; sureSearch?: () => void }) => (
  <div className="reset-confirm-bar">
    <Button size="large" onClick={reset}>
      重置
    </Button>
    <Button size="large" color="primary" onClick={sureSearch}>
      确定
    </Button>
  </div>
)
