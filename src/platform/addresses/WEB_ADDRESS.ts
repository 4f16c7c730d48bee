/** Shared links start with it. */
export const WEB_ADDRESS = process.env.EXPO_PUBLIC_WEB_ADDRESS || 'https://virel.example';
