/*
 * Draws the footer with the main tabs and goes to the path of the one that is tapped. The page
 * says through `active` which tab is its own; nothing is read from the address.
 */
import { memo } from 'react'
import { history } from '@/corekit'
import { Icon } from '../icon/Icon'
import './tabbar.css'

/**
 * The `key` values form the type of `active`, and each `icon` needs a second icon with `-duotone`
 * added to its name.
 */
const tabs = [
  { key: 'home', title: '首页', path: '/index', icon: 'house-line' },
  { key: 'discover', title: '发现', path: '/discover/0', icon: 'compass' },
  { key: 'service', title: '服务', path: '/service', icon: 'squares-four' },
  { key: 'my', title: '我的', path: '/my', icon: 'user-circle' },
] as const

/** The footer of the four main pages. */
export const MainTabBar = memo(function MainTabBar({ active }: { active: (typeof tabs)[number]['key'] }) {
  return (
    <nav className="main-tabs" aria-label="主导航">
      {tabs.map(({ key, title, path, icon }) => {
        // Tapping the current tab does nothing, so the same page isn't pushed onto the history
        // twice.
        const current = key === active
        return (
          <button
            key={key}
            type="button"
            className="main-tabs-item"
            aria-current={current ? 'page' : undefined}
            onClick={() => current || history.push(path)}
          >
            <Icon name={current ? `${icon}-duotone` : icon} size={25} />
            {title}
          </button>
        )
      })}
    </nav>
  )
})
