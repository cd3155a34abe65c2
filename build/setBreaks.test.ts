import { expect, it } from 'vitest'
import { setBreaks } from './setBreaks'

it.each([
  [
    'ja',
    '<LINK>ルール</LINK>を守って、{{name}}さんと遊ぼう！',
    '<LINK>ルール</LINK>を|守って、{{name}}さんと|遊ぼう！',
  ],
  ['pl', 'Spotkaj się z nami i w parku', 'Spotkaj się z_nami i_w_parku'],
  ['th', 'เปิดแชต', 'เปิด|แ+ช+ต'],
  ['th', 'ดูแลแชตกลุ่มนี้ <LINK>แชต</LINK>!', 'ดูแล|แ+ช+ต|ก+ลุ่+ม|นี้ <LINK>แ+ช+ต</LINK>!'],
  ['de', 'Nutzungsbedingungen für {{gruppenmitglieder}}', 'Nutzungs-bedingungen für {{gruppenmitglieder}}'],
  ['fr', 'Vers le haut', 'Vers le haut'],
])('breaks lines in "%s" only between words that can be separated', (language, text, expected) => {
  expect(
    setBreaks(text, language)
      .replaceAll('\u200b', '|')
      .replaceAll('\u00a0', '_')
      .replaceAll('\u2060', '+')
      .replaceAll('\u00ad', '-'),
  ).toBe(expected)
})
