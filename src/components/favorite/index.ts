export { default as FavoriteButtonPage } from './FavoriteButtonPage'
export { FavoriteFilters, favoriteTypeLabel } from './favoriteKinds'
