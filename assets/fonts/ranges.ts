// Which characters each subset of the fonts holds, as CSS writes it.
export const RANGES = {
  cyrillic: 'U+0400-045F,U+0490-0491,U+2116',
  latin: 'U+0000-02FF,U+2000-206F,U+20AC,U+2122,U+2212',
}
