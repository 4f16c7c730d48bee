/** Of the bar with the progress line, beneath the status bar. */
export const ONBOARD_NAV_HEIGHT = 48;
