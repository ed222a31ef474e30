/** The theme script, made from default.thm.json: importing it makes the text styles known. Skins come with the scripts that name them. */
declare module 'virtual:theme' {}

/** What the rooms' `screens.ts` export: what each has and how it comes, or, in tests, the rooms' screens themselves. */
declare module 'virtual:screens' {
  export const doors: (readonly [classes: string[], load: () => Promise<object>])[];
  export const rooms: object[];
}
