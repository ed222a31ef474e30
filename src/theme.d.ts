/** The theme script, made from resource/eui_skins/ and default.thm.json: importing it makes the skins and styles known. */
declare module 'virtual:theme' {}
