import { useSyncExternalStore } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { proofQuestion } from './askForPersonProof';

/** Removes all characters that no key contains, so that nothing can be injected into the page. */
const getPage = (siteKey: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { display: grid; place-items: center; height: 100vh; margin: 0; background: transparent }</style>
<div id="test"></div>
<script>
  const answer = (proof) => window.ReactNativeWebView.postMessage(proof || '');
  function start() {
    const test = grecaptcha.render('test', {
      sitekey: '${siteKey.replace(/[^\w-]/g, '')}',
      size: 'invisible',
      callback: answer,
      'error-callback': () => answer(),
    });
    grecaptcha.execute(test);
  }
</script>
<script src="https://www.google.com/recaptcha/api.js?onload=start&render=explicit" onerror="answer()"></script>`;

/** Shows the reCAPTCHA that the service may ask for before it sends a code by SMS. Usually it stays invisible. */
export function PersonProofPage() {
  const question = useSyncExternalStore(proofQuestion.subscribe, proofQuestion.get);
  if (!question) return null;
  const { siteKey, pageAddress, onAnswer } = question;
  return (
    <Modal transparent onRequestClose={() => onAnswer()}>
      <View style={styles.page}>
        <WebView
          source={{ html: getPage(siteKey), baseUrl: pageAddress }}
          originWhitelist={['https://*']}
          onMessage={({ nativeEvent }) => onAnswer(nativeEvent.data || undefined)}
          onError={() => onAnswer()}
          style={styles.web}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  web: { flex: 1, backgroundColor: 'transparent' },
});
