import { viewPictures } from '@/components/viewer'
import { HtmlContent, ImageAuto, isWebAddress, NoData, openUrlBrowser, Pending, Row } from '@/corekit'
import type { AttachRecord } from '@/services/file'
import './sections.css'

/** Only addresses of the web lead anywhere: people type all kinds of things here. */
export const WebsiteRow = ({ label, address }: { label: string; address: string | undefined }) => {
  const isLink = isWebAddress(address ?? '')
  return (
    <Row
      label={label}
      arrow={false}
      onClick={isLink ? () => openUrlBrowser(address!) : undefined}
      extra={isLink ? <span className="market-link">{address}</span> : address}
    />
  )
}

/** Some texts come from an editor, others were typed into a plain field: there the lines break where the person wrote so. */
const withBreaks = (text: string) => (/<\/?[a-z]/i.test(text) ? text : text.replace(/\r\n|\r|\n/g, '<br/>'))

/** What somebody has written about themselves or an offer. */
export const Introduction = ({ html }: { html: string | undefined }) =>
  html ? <HtmlContent className="market-introduction" html={withBreaks(html)} /> : <NoData />

const captionOf = ({ FileName }: AttachRecord) => FileName.split('.png')[0]!.split('.jpg')[0]

/** Pictures with the names of their files; a tap shows them over the whole screen. */
export function CaptionedPictures({ pictures }: { pictures: readonly AttachRecord[] | undefined }) {
  if (!pictures?.length) return pictures ? <NoData /> : <Pending rows={1} />
  const urls = pictures.map(({ Url }) => Url)
  return pictures.map((picture, i) => (
    <figure key={picture.ID} className="market-figure">
      <button type="button" aria-label={`查看${captionOf(picture)}`} onClick={() => viewPictures(urls, i)}>
        <ImageAuto path={picture.Url} />
      </button>
      <figcaption className="caption">{captionOf(picture)}</figcaption>
    </figure>
  ))
}
