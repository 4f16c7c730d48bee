import { applicationId } from 'expo-application';
import { AuthRequest, exchangeCodeAsync, makeRedirectUri, ResponseType } from 'expo-auth-session';
import { Platform } from 'react-native';
import { randomUuid } from '../device/randomUuid';
import { ServiceError } from '../ServiceError';

const GOOGLE = {
  authorizationEndpoint: 'https://accounts.google.com/o/oauth2/v2/auth',
  tokenEndpoint: 'https://oauth2.googleapis.com/token',
};
const scopes = ['openid', 'email', 'profile'];

/** Opens Google's page for choosing an account; resolves to null if the user closes it. */
export async function pickGoogleIdentity(clientId: string): Promise<string | null> {
  if (!clientId) throw new ServiceError('failed-precondition', 'Google sign-in is not set up.');
  const isWeb = Platform.OS === 'web';
  const redirectUri = isWeb ? makeRedirectUri() : `${applicationId}:/oauthredirect`;
  // A web client gets its token directly. A phone exchanges a code, which is useless if intercepted.
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri,
    responseType: isWeb ? ResponseType.IdToken : ResponseType.Code,
    usePKCE: !isWeb,
    extraParams: isWeb ? { nonce: randomUuid() } : {},
  });
  const answer = await request.promptAsync(GOOGLE);
  if (answer.type === 'error') throw new ServiceError('internal', answer.error?.message ?? 'Google refused.');
  if (answer.type !== 'success') return null;
  if (isWeb) return answer.params.id_token ?? null;
  const { idToken } = await exchangeCodeAsync(
    {
      clientId,
      redirectUri,
      code: answer.params.code ?? '',
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    GOOGLE,
  );
  return idToken ?? null;
}
