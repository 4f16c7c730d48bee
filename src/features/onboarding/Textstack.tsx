import { OKA } from '@/ui/OKA';

type Props = {
  title: string;
  body?: string;
  center?: boolean;
  fontSize?: 'H1' | 'H2' | 'H3' | 'H4' | 'H5' | 'H6';
};

export function Textstack({ title, body, center, fontSize }: Props) {
  const Title = OKA.Text[fontSize ?? 'H1'];
  const Body = OKA.Text[fontSize === 'H1' ? 'Body2' : 'Desc1'];
  return (
    <OKA.View style={{ alignItems: center ? 'center' : undefined }}>
      <Title center={center}>{title}</Title>
      {Boolean(body) && (
        <>
          <OKA.Space.M />
          <Body center={center} color="Pebble">
            {body}
          </Body>
        </>
      )}
      <OKA.Space.L />
    </OKA.View>
  );
}
