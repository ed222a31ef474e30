/** The theme scripts, made from resource/eui_skins/ and default.thm.json: importing one makes its skins and styles known. */
declare module 'virtual:theme' {}
declare module 'virtual:other-skins' {}
