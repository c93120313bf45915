import { becomeDevice, followFocus } from './device'
import { catchContacts, connect, phone } from './phone'
import { provideSettings } from './settings'
import { showMessages } from './sms'

declare global {
  interface Window {
    phone: typeof phone
  }
}

// The page's first script: it takes the place of the phone app around the page.
window.phone = phone
becomeDevice()
provideSettings()
connect()
catchContacts()
followFocus()
showMessages()
