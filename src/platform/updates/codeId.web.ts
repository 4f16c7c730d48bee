/** The name of the app's own script, the page's last, changes with every build. */
export const codeId: string = [...document.scripts].at(-1)?.src ?? '';
