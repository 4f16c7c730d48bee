/** Where the app's own pages are: shared links begin with it. */
export const WEB_ADDRESS = process.env.EXPO_PUBLIC_WEB_ADDRESS || 'https://virel.example';
