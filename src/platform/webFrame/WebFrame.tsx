import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import type { WebFrameProps } from './WebFrameProps';

const toText = (value: unknown) => String(value ?? '');

/** Shows a page, and blocks navigation to other hosts. */
export function WebFrame({ uri, title, onLoad, onError, onCrash, style }: WebFrameProps) {
  const { origin } = new URL(uri);
  return (
    <WebView
      source={{ uri }}
      accessibilityLabel={title}
      originWhitelist={[origin]}
      onShouldStartLoadWithRequest={(request) => new URL(request.url).origin === origin}
      bounces={false}
      overScrollMode="never"
      androidLayerType="hardware"
      onLoad={onLoad}
      onHttpError={({ nativeEvent: { statusCode, description, title: page } }) =>
        onError?.({ statusCode: toText(statusCode), description: toText(description), title: toText(page) })
      }
      onError={({ nativeEvent: { code, description, domain } }) =>
        onError?.({ code: toText(code), description: toText(description), domain: toText(domain) })
      }
      onRenderProcessGone={onCrash}
      onContentProcessDidTerminate={onCrash}
      renderLoading={() => <></>}
      renderError={() => <></>}
      style={[styles.page, style]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
