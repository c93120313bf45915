import { vi } from 'vitest'

// Test files share their worker's browser stand-in, and what one leaves behind is no business of the next.
vi.useRealTimers()
if ('localStorage' in globalThis) localStorage.clear()
