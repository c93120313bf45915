import type { ReactNode } from 'react'
import { NavigationBar } from '@/corekit'
import { BarButton } from '../bar/BarButton'
import { confirmLeave } from './confirmLeave'

interface FormNavBarProps {
  title: ReactNode
  /** Whether the form holds something that isn't sent yet. */
  isEdit: boolean | undefined
  /** Of the person's own requests of this kind; without it there is no link. */
  path?: string
  rightTitle?: string
  goBack: () => void
  goTo: (path: string) => void
}

/** The bar of a form: leaving it asks first, and at the right stand the requests that the person has sent. */
export const FormNavBar = ({ title, isEdit, path, rightTitle, goBack, goTo }: FormNavBarProps) => (
  <NavigationBar
    left={<NavigationBar.Back onBack={() => confirmLeave(isEdit, goBack)} />}
    right={path && <BarButton onClick={() => goTo(path)}>{rightTitle || '我的申请'}</BarButton>}
  >
    {title}
  </NavigationBar>
)
