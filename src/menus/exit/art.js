// "Once more to leave" for those who can read, and a waving hand for those who can't.
import { icon, panel, picture, place, text, ui_colors } from '#workshop';

const words = {
  en: 'Press Esc again to leave',
  ru: 'Нажми Esc ещё раз, чтобы выйти',
  ar: 'اضغط على Esc مرة أخرى للخروج',
  de: 'Zum Beenden noch einmal Esc drücken',
  es: 'Pulsa Esc otra vez para salir',
  fr: 'Appuie encore sur Échap pour quitter',
  hi: 'बाहर जाने के लिए फिर से Esc दबाएँ',
  id: 'Tekan Esc sekali lagi untuk keluar',
  it: 'Premi ancora Esc per uscire',
  pl: 'Naciśnij Esc jeszcze raz, aby wyjść',
  pt: 'Aperte Esc de novo para sair',
  th: 'กด Esc อีกครั้งเพื่อออก',
  tr: 'Çıkmak için tekrar Esc tuşuna bas',
  vi: 'Nhấn Esc lần nữa để thoát',
  zh: '再按一次 Esc 键退出',
  fa: 'برای خروج دوباره کلید Esc را بزنید',
  uk: 'Натисни Esc ще раз, щоб вийти',
  ro: 'Apasă din nou Esc pentru a ieși',
};
// Left to itself, the drawing program picks an Arabic font that doesn't match the others, and begins at the left.
const font = language =>
  ['ar', 'fa'].includes(language) ? { 'font-family': 'Noto Sans Arabic', direction: 'rtl' } : {};
const size = [560, 260];
const letters = language => Math.min(32, 780 / words[language].length);

export default Object.keys(words).map(language =>
  picture(`menu/exit/spr_exit_${language}.png`, {
    size,
    art:
      place(panel([560, 250], { color: ui_colors.blue }), { at: [0, 5] }) +
      icon('waving-hand', { at: [280, 96], size: 120 }) +
      text(words[language], 280, 200, letters(language), '#b54e08', font(language)),
  }),
);
