/** The first company offers services in the park, and its application to do so is completed. */
export const seedInstitutions = () => ({
  institutions: [
    {
      ID: 701,
      CustomerID: 301,
      ParkID: 1,
      OrganizationName: '青屿澄衡数字科技（集团）股份有限公司',
      Status: 2,
      Source: 2,
    },
  ],
  institutionOrders: [{ ID: 7101, CustomerID: 301, ParkID: 1, Status: 5, BindTableID: 701 }],
})
