import { tellHost } from './bridge'

export const jpushRegister = (alias: string): void => tellHost('jpushRegister', alias)

/** The whole list of tags, joined by commas; the empty text leaves none. */
export const jpushRegisterTag = (tags: string): void => tellHost('jpushRegisterTag', tags)

export const jpushRemove = (): void => tellHost('jpushRemove')
