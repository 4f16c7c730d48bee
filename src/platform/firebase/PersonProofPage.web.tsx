/** In a browser the service's kit shows its test by itself. */
export const PersonProofPage = () => null;
