/** Every registered model is named here by declaration merging; actions and states are checked by it. */
export interface Models {}
