import type { Profile } from './fields'

interface TextField {
  /** In characters as the server counts them. */
  most: number
  read(profile: Profile): string | null | undefined
  /** The changed part of the profile. */
  write(profile: Profile, text: string): Profile
}

const ofAccount = (name: 'NickName' | 'Email', most: number): TextField => ({
  most,
  read: ({ account }) => account?.[name],
  write: ({ account }, text) => (account ? { account: { ...account, [name]: text } } : {}),
})

/** The texts of the profile, each of which has a page of its own, by the name in its address. */
export const texts: Readonly<Record<string, TextField | undefined>> = {
  NickName: ofAccount('NickName', 15),
  Email: ofAccount('Email', 30),
  RealNameedit: {
    most: 8,
    read: ({ account, RealNameedit }) => account?.RealName || RealNameedit,
    write: (_, RealNameedit) => ({ RealNameedit }),
  },
  Idiograph: {
    most: 30,
    read: ({ personInfo }) => personInfo?.Idiograph,
    write: ({ personInfo }, Idiograph) => ({ personInfo: { ...personInfo, Idiograph } }),
  },
}
