import { ImageBasic, type ImageBasicProps } from './ImageBasic';

type ImageRoundProps = ImageBasicProps & { square?: boolean; contain?: boolean };

export function ImageRound({ square, contain, ...picture }: ImageRoundProps) {
  return <ImageBasic circle={!square} cover={!contain} height={picture.width} {...picture} />;
}
