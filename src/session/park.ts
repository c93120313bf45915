interface CurrentPark {
  ParkID: string | undefined
  ParkName: string | undefined
}

/** The park that the person is in. The home screen sets it; nearly every request goes to it. */
export const currentPark = (): CurrentPark => ({
  ParkID: localStorage.getItem('ParkID') || undefined,
  ParkName: localStorage.getItem('ParkName') || undefined,
})
