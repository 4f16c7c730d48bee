import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebFrameProps {
  uri: string;
  /** Read out by screen readers. */
  title: string;
  onLoad?(): void;
  /** `details` is what the web view reports about the failure. */
  onError?(details: Record<string, string>): void;
  /** The page's process has crashed; nothing renders until the page is loaded again. */
  onCrash?(): void;
  style?: StyleProp<ViewStyle>;
}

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

const toText = (value: unknown) => String(value ?? '');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
