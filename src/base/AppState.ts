/** The app state that a studio participant reports. */
export const AppState = { Unknown: 'unknown', Foreground: 'foreground', Background: 'background' } as const;
export type AppState = (typeof AppState)[keyof typeof AppState];
