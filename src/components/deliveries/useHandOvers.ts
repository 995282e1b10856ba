/*
 * Supplies the form texts for each way of handing over goods without transport. The texts come
 * partly through a content hook, so they are built while a component renders and looked up there
 * by HandOver. The Record type makes the compiler demand an entry for each way that is added.
 */
import type { TextInputProps } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';

export type HandOver = 'whatsapp' | 'email' | 'link' | 'other';

type HandOverTexts = {
  title: string;
  label: string;
  placeholder: string;
  hint: string;
  /**
   * Only whatsapp sets this: the country code stands apart from the number, which is why its
   * placeholder begins at 754.
   */
  prefix?: string;
  /**
   * Left out for link and other, which ask for no particular keyboard.
   */
  keyboardType?: TextInputProps['keyboardType'];
};

/** How something that needs no transport reaches the customer, and what the seller notes of it. */
export function useHandOvers(): Record<HandOver, HandOverTexts> {
  const { t } = useContentConfig();
  return {
    whatsapp: {
      title: localizedCopy('lit.b336fc5587'),
      label: t('uiCopy.nambaYaWhatsappKbeec07'),
      placeholder: '754123456',
      hint: t('uiCopy.wekaNambaYaWhatsappUtakayotumiaKumfikishiaMtejaKd6b31f'),
      prefix: '+255',
      keyboardType: 'number-pad',
    },
    email: {
      title: localizedCopy('lit.84add5b295'),
      label: localizedCopy('lit.84add5b295'),
      placeholder: 'jina@mfano.co.tz',
      hint: localizedCopy('lit.c25c1dfeea'),
      keyboardType: 'email-address',
    },
    link: {
      title: localizedCopy('lit.d0517071aa'),
      label: localizedCopy('lit.d0517071aa'),
      placeholder: 'https://...',
      hint: localizedCopy('lit.6740a96fd8'),
    },
    other: {
      title: localizedCopy('lit.6e6a6f2086'),
      label: localizedCopy('lit.1d4679e5a5'),
      placeholder: localizedCopy('lit.b6322974f9'),
      hint: localizedCopy('lit.99f9f18ba7'),
    },
  };
}
