import type { WorldSiteData } from '@/data/world'

/** In the event "WorldSite_Update", in place of a point id. */
export const ALL_SITES = -1

/** Empty for a site without a district. */
export const pictureOf = ({ DistrictData: district }: WorldSiteData): string =>
  district?.model ? `image/world_unit2/${district.model}` : ''
