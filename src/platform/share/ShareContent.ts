export interface ShareContent {
  message: string;
  title: string;
  url: string;
}
