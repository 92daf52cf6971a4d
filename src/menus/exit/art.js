// "Once more to leave" for those who can read, and a waving hand for those who can't.
import { icon, panel, picture, place, text, ui_colors } from '#workshop';

const words = {
  en: 'Press back again to leave',
  ru: 'Нажми «назад» ещё раз, чтобы выйти',
  ar: 'اضغط على زر الرجوع مرة أخرى للخروج',
  de: 'Zum Beenden noch einmal Zurück drücken',
  es: 'Pulsa atrás otra vez para salir',
  fr: 'Appuie encore sur retour pour quitter',
  hi: 'बाहर जाने के लिए फिर से बैक दबाएँ',
  id: 'Tekan kembali sekali lagi untuk keluar',
  it: 'Premi ancora indietro per uscire',
  pl: 'Naciśnij wstecz jeszcze raz, aby wyjść',
  pt: 'Toque em voltar de novo para sair',
  th: 'กดย้อนกลับอีกครั้งเพื่อออก',
  tr: 'Çıkmak için tekrar geri tuşuna bas',
  vi: 'Nhấn quay lại lần nữa để thoát',
  zh: '再按一次返回键退出',
  fa: 'برای خروج دوباره دکمهٔ بازگشت را بزنید',
  uk: 'Натисни «назад» ще раз, щоб вийти',
  ro: 'Apasă din nou înapoi pentru a ieși',
};
// Left to itself, the drawing program picks an Arabic font that doesn't match the others.
const font = language => (['ar', 'fa'].includes(language) ? { 'font-family': 'Noto Sans Arabic' } : {});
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
