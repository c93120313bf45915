interface CurrentPark {
  ParkID: string | undefined
  ParkName: string | undefined
}

/** The park that the person is in, as the phone keeps it; nearly every request goes to it. "park/enter" changes it. */
export const currentPark = (): CurrentPark => ({
  ParkID: localStorage.getItem('ParkID') || undefined,
  ParkName: localStorage.getItem('ParkName') || undefined,
})
