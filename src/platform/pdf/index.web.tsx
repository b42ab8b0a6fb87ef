import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentLoadingTask,
  type PDFDocumentProxy,
  type PDFPageProxy,
} from 'pdfjs-dist/legacy/build/pdf.mjs'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { inTime } from '../inTime'
import type { PdfViewProps } from './types'

let worker: Promise<void> | undefined

/** Loads the worker before the library asks for it: after one failure the library would never ask again. */
function loadWorker(): Promise<void> {
  worker ??= fetch('/pdf.worker.js').then(async (response) => {
    if (!response.ok) throw new Error(`The reader of documents is missing: ${response.status}`)
    GlobalWorkerOptions.workerSrc = URL.createObjectURL(await response.blob())
  })
  worker.catch(() => {
    worker = undefined
  })
  return worker
}

const LONGEST_STANDSTILL = 30_000

/** Fails where nothing arrives any more. The library itself would wait for ever. */
function load(task: PDFDocumentLoadingTask): Promise<PDFDocumentProxy> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const watch = () => {
      clearTimeout(timer)
      timer = setTimeout(() => reject(new Error('The document stands still')), LONGEST_STANDSTILL)
    }
    task.onProgress = watch
    watch()
    task.promise.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

const FILL = { flex: 1 } as const
const GAP = 8

/**
 * A page is drawn only when it is near the visible part: a canvas for each page of a long document would fill the
 * memory.
 */
function Page({ page, onDrawn }: { page: PDFPageProxy; onDrawn: () => void }) {
  const place = useRef<HTMLCanvasElement>(null)
  const [text, setText] = useState('')
  const size = page.getViewport({ scale: 1 })
  const drawn = useEffectEvent(onDrawn)

  useEffect(() => {
    const canvas = place.current
    if (!canvas) return
    let drawing: ReturnType<PDFPageProxy['render']> | undefined

    function draw(target: HTMLCanvasElement) {
      const viewport = page.getViewport({
        scale: (target.clientWidth / page.getViewport({ scale: 1 }).width) * window.devicePixelRatio,
      })
      target.width = viewport.width
      target.height = viewport.height
      drawing = page.render({ canvas: target, viewport })
      drawing.promise.then(drawn, drawn)
    }

    const observer = new IntersectionObserver(
      ([entry]) => {
        drawing?.cancel()
        if (entry?.isIntersecting) draw(canvas)
        else canvas.width = 0
      },
      { rootMargin: '100%' },
    )
    observer.observe(canvas)
    page
      .getTextContent()
      .then(({ items }) => setText(items.map((item) => ('str' in item ? item.str : '')).join(' ')))
      .catch(() => {})
    return () => {
      observer.disconnect()
      drawing?.cancel()
    }
  }, [page])

  return (
    <canvas
      ref={place}
      role="img"
      aria-label={text}
      style={{ width: '100%', aspectRatio: size.width / size.height, marginBottom: GAP, background: 'white' }}
    />
  )
}

export function PdfView({ uri, onLoaded, onFailed, style }: PdfViewProps) {
  const [pages, setPages] = useState<PDFPageProxy[]>([])
  const failed = useEffectEvent(onFailed)

  useEffect(() => {
    let isOver = false
    let task: PDFDocumentLoadingTask | undefined
    inTime(loadWorker(), LONGEST_STANDSTILL)
      .then(() => {
        if (isOver) throw new Error('Nobody waits for the document any more')
        task = getDocument({ url: uri })
        return load(task)
      })
      .then((pdf) => Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1))))
      .then((found) => {
        if (isOver) return
        setPages(found)
      })
      .catch((error: Error) => {
        if (!isOver) failed(error.message)
      })
    return () => {
      isOver = true
      task?.destroy().catch(() => {})
    }
  }, [uri])

  return (
    <ScrollView style={[FILL, style]}>
      <View>
        {pages.map((page) => (
          // Until a page is drawn, the reader would see white paper.
          <Page key={page.pageNumber} page={page} onDrawn={onLoaded} />
        ))}
      </View>
    </ScrollView>
  )
}
