/*
 * Stores one PDF and puts one demo record beside it that describes the book in it.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { chosenDemosOf } from '../areas/publicDemos';
import type { Service } from '../core/service';

const BOOK = resolve(__dirname, '../documents/demo-book.pdf');

export function seedPublicDemos(service: Service): void {
  // File and record share this path, so the book's entry points at the stored PDF.
  const path = 'demo_books/anza-biashara.pdf';
  service.files.put(path, readFileSync(BOOK), 'application/pdf');
  chosenDemosOf(service).put({
    id: 'public_demos',
    courseId: 'uza-kwa-simu',
    book: {
      title: 'Anza biashara na simu yako',
      description: 'Hatua tatu za kumpata mteja wa kwanza.',
      version: 1,
      path,
    },
  });
}
