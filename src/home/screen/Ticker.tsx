import { useEffect, useState, type ReactNode } from 'react'
import './ticker.css'

/** How long each line stays, in milliseconds. */
const STAY = 4000

/** One line at a time; the next one comes from below, and after the last the first. */
export function Ticker({ lines }: { lines: ReactNode[] }) {
  const [step, setStep] = useState(0)
  const count = lines.length
  useEffect(() => {
    if (count < 2) return
    const timer = setInterval(() => setStep(step => step + 1), STAY)
    return () => clearInterval(timer)
  }, [count])

  return (
    <div className="ticker">
      {step > 0 && (
        <div key={step - 1} className="ticker-line is-leaving" inert>
          {lines[(step - 1) % count]}
        </div>
      )}
      <div key={step} className={`ticker-line ${step ? 'is-coming' : ''}`}>
        {lines[step % count]}
      </div>
    </div>
  )
}
