/**
 * Names the analytics events of the studio demo, which share the prefix `[F] Studio Demo`.
 */
export const TRK_DEMO_STUDIO = Object.freeze({
  DemoIntro: '[F] Studio Demo Intro',
  DemoStarted: '[F] Studio Demo Started',
  DemoComplete: '[F] Studio Demo Complete',
  DemoToken: '[F] Studio Demo Token',
  DemoShop: '[F] Studio Demo Shop',
  DemoTooltipAvatar: '[F] Studio Demo Tooltip Avatar',
} as const);
