/// <reference types="expo/types/metro-require" />
import type { GalleryExample } from './types'

type Context = {
  keys(): string[]
  (key: string): { default: readonly GalleryExample[] }
}

// The bundler finds the files, so a new group needs no entry anywhere.
const files: Context = require.context('../..', true, /\.gallery\.tsx$/)

export const groups = files
  .keys()
  .map((path) => ({
    name: path.replace(/^.*\//, '').replace('.gallery.tsx', ''),
    examples: files(path).default,
  }))
  .sort((a, b) => a.name.localeCompare(b.name))
