/** Height of the bar with the progress line, without the status bar above it. */
export const ONBOARD_NAV_HEIGHT = 48;
