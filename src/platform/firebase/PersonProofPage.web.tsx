/** In a browser, the SDK shows the reCAPTCHA itself. */
export const PersonProofPage = () => null;
