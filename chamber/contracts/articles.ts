// An invented contract, for trying the app. It is no legal text.

export const FIRM = 'Tolvaz Bilişim Hizmetleri Ltd. Şti.';

export const ARTICLES = [
  {
    baslik: 'Taraflar ve konu',
    fikralar: [
      `Bu sözleşme, uygulamayı işleten ${FIRM} (“Firma”) ile adı yukarıda yazılı kuyumcu (“Üye”) arasında elektronik ortamda kurulur.`,
      'Konusu, Üye’nin kuyumcu rehberinde yer alması ve kuyumcu panelinden EK-1’de yazılı paket kapsamında yararlanmasıdır.',
    ],
  },
  {
    baslik: 'Hizmetin kapsamı',
    fikralar: [
      'Üye; işletme bilgilerini, çalışma saatlerini, vitrinini ve hikâyelerini panelden kendisi yönetir.',
      'Vitrin ürünü, günlük hikâye ve çalışan hesabı sayıları pakete göre belirlenir ve panelde gösterilir.',
      'Firma, planlı bakım çalışmalarını çarşının kapalı olduğu saatlerde yapmaya özen gösterir.',
    ],
  },
  {
    baslik: 'Hesap güvenliği',
    fikralar: [
      'Üye, kendisine verilen geçici şifreyi ilk girişte değiştirir ve şifresini kimseyle paylaşmaz.',
      'Çalışan hesaplarını Üye açar, yetkilendirir ve kapatır. Bu hesaplarla yapılan işlemler Üye adına yapılmış sayılır.',
      'Şifresinin başkasının eline geçtiğini düşünen Üye, bütün oturumlarını kapatır ve durumu gecikmeden Firma’ya bildirir.',
    ],
  },
  {
    baslik: 'Fiyatlar ve içerik',
    fikralar: [
      'Uygulamada yayımlanan altın ve döviz fiyatları bilgi amaçlıdır; alım satım teklifi ya da yatırım tavsiyesi değildir.',
      'Üye, yüklediği görsel ve metinlerin doğruluğundan ve bunları kullanma hakkına sahip olmaktan sorumludur.',
      'Yanıltıcı ya da mevzuata aykırı içerik, Üye’ye bildirilerek yayından kaldırılabilir.',
    ],
  },
  {
    baslik: 'Bedel ve ödeme',
    fikralar: [
      'Yıllık üyelik bedeli, varsa indirim ve ödeme koşulları EK-1’de gösterilir.',
      'Paket değiştiğinde yeni EK-1 Üye’nin onayına sunulur. Önceki onaylar, verildikleri sürüm ve paketle birlikte saklanır.',
    ],
  },
  {
    baslik: 'Süre ve sona erme',
    fikralar: [
      'Üyelik bir yıl sürer ve yeni dönemin bedeli ödendiğinde birer yıl uzar. Süresi dolan Premium üyelik, Standart üyelik haklarıyla devam eder.',
      'Üye, hesabının silinmesini panelden her zaman isteyebilir. Talep otuz gün içinde yerine getirilir.',
    ],
  },
  {
    baslik: 'Kişisel veriler',
    fikralar: [
      'Kişisel veriler, KVKK Aydınlatma Metni’nde açıklanan amaçlarla ve yalnız gerekli süre boyunca işlenir.',
      'İşletmenin adı, adresi, telefonu ve çalışma saatleri rehberde herkese açık olarak yayımlanır.',
    ],
  },
  {
    baslik: 'Değişiklikler ve uyuşmazlık',
    fikralar: [
      'Metin değiştiğinde yeni sürüm panelde Üye’nin onayına sunulur.',
      'Uyuşmazlıklar önce Oda’nın aracılığıyla çözülmeye çalışılır; çözülemezse Tolvaz mahkemeleri yetkilidir.',
    ],
  },
];
