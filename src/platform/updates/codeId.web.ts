/** The app's own script is the last one of the page, and its name changes with every build. */
export const codeId: string = [...document.scripts].at(-1)?.src ?? '';
