/*
 * Holds the hints that RandomText shows, in two tables keyed by language code: one for home and
 * one for the beach. RandomText picks the table by BeachPartyEvent.IsOnBeach, then the list by the
 * current language code, and falls back to the list of LangConfig.DefaultLangCode where that code
 * has none. One running index serves both tables and all languages, and it is wrapped by the
 * length of whichever list is in use. The lists may therefore differ in length, but none may be
 * empty, and the default language needs an entry in both tables, or the lookup throws.
 */
namespace orvel.game;

/// <content>The hints. They stand here because the title shows them before any table of texts is read.</content>
public sealed partial class RandomLoadingTips
{
    /// <summary>
    /// The order within a list is the order on the screen, since RandomText draws only the first
    /// index by chance and then goes up by one. Position n means the same chore in each language,
    /// so after a change of language the round goes on with the next chore: "Straightening
    /// Pictures" at 3 is followed in French by "Polissage de l'argenterie" at 4. On the way to the
    /// beach the index wraps: after "Watering Plants" at 7 comes (7 + 1) % 4 = 0, "Filling
    /// Buckets". A code written twice here would not throw; the later list would silently replace
    /// the earlier one.
    /// </summary>
    private static readonly Dictionary<string, string[]> _randomLangKeys = new()
    {
        ["en"] =
        [
            "Adjusting Thermostat", "Dusting Books", "Unpacking Boxes", "Straightening Pictures", "Polishing Silver",
            "Sweeping Floor", "Fluffing Pillows", "Watering Plants", "Making the Bed", "Arranging Furniture",
        ],
        ["fr"] =
        [
            "Réglage du thermostat", "Dépoussiérage des livres", "Déballage des cartons", "Réajustement des tableaux",
            "Polissage de l'argenterie", "Balayage du sol", "Ajustement des coussins", "Arrosage des plantes",
            "Rangement du lit", "Disposition des meubles",
        ],
        ["es"] =
        [
            "Ajustando el termostato", "Quitando el polvo a los libros", "Vaciando cajas de mudanza",
            "Poniendo los cuadros rectos", "Puliendo la plata", "Barriendo el suelo", "Ahuecando los cojines",
            "Regando las plantas", "Haciendo la cama", "Organizando los muebles",
        ],
        ["ja"] =
        [
            "サーモスタットの調整", "ダスティングブックス", "箱を開ける", "絵を正す", "銀を磨く", "床を掃除する",
            "ふわふわの枕", "植物に水を撒く", "ベッドメイキングする", "家具のアレンジ",
        ],
        ["ko"] =
        [
            "온도를 조절중입니다", "책의 먼지를 터는 중입니다", "박스를 열고 있어요", "그림들을 똑바로 걸고 있어요",
            "은식기를 닦고 있어요", "바닥을 닦고 있어요", "베개를 털고 있어요", "화분에 물을 주고 있어요",
            "침대를 정리 중이에요", "가구를 옮기고 있어요",
        ],
        ["pt"] =
        [
            "Ajustando termostato", "Tirando pó dos livros", "Desempacotando", "Endireitando os quadros", "Polindo a prata",
            "Varrendo o chão", "Afofando as almofadas", "Regando as plantas", "Fazendo a cama", "Arranjando os móveis",
        ],
        ["ru"] =
        [
            "Настраиваем термостат", "Чистим книги от пыли", "Распаковываем вещи", "Поправляем картины", "Полируем серебро",
            "Моем полы", "Взбиваем подушки", "Поливаем цветы", "Заправляем кровать", "Расставляем мебель",
        ],
        ["de"] =
        [
            "Thermostat wird eingestellt", "Bücher werden entstaubt", "Kisten werden ausgepackt",
            "Gemälde werden geradegerückt", "Silberbesteck wird poliert", "Böden werden gewienert",
            "Kissen werden ausgeklopft", "Topfpflanzen werden gegossen", "Betten werden gemacht",
            "Möbel werden zurechtgerückt",
        ],
        ["it"] =
        [
            "Regolazione del termostato", "Spolveratura dei libri", "Apertura delle scatole", "Raddrizzamento dei quadri",
            "Lucidatura delle posate", "Pulizia dei pavimenti", "Sprimacciatura dei cuscini", "Innaffiatura delle piante",
            "Cambio delle lenzuola", "Riordino dei mobili",
        ],
        ["zh"] =
        [
            "調整恆溫器中", "拂去書上的灰塵中", "打開盒子中", "整理圖片中", "擦亮銀器中", "清掃地板中", "正在讓枕頭蓬鬆一點",
            "幫植物澆水中", "整理床鋪中", "佈置傢俱中",
        ],
        ["ar"] =
        [
            "ضبط منظم الحرارة", "إزالة الأتربة عن الكتب", "تفريغ صناديق", "عرض الصور", "فضة لامعة", "كنس الأرض",
            "وسائد منتفخة", "سقي النباتات", "ترتيب السرير", "ترتيب الأثاث",
        ],
        ["tr"] =
        [
            "Termostatı Ayarlama", "Kitapların Tozunu Alma", "Kutuları Açma", "Resimleri Düzleştirme", "Gümüş Cilalama",
            "Yerleri Süpürme", "Yastıkları Kabartma", "Bitkileri Sulama", "Yatağı Toplama", "Mobilya Düzenleme",
        ],
        ["cn"] =
        [
            "调整屋内温度", "擦拭书架灰尘", "打开窗户", "整理墙上相框", "正在擦拭碗碟", "正在打扫房间", "拍拍枕头",
            "帮植物浇水", "正在整理床铺", "正在布置家具",
        ],
    };

    /// <summary>What is done at the beach in the meantime.</summary>
    private static readonly Dictionary<string, string[]> _beachHints = new()
    {
        ["en"] = ["Filling Buckets", "Rinsing Seashells", "Shaking Out Towels", "Chasing the Parasol"],
        ["fr"] = ["Remplissage des seaux", "Rinçage des coquillages", "Secouage des serviettes", "Course après le parasol"],
        ["es"] = ["Llenando los cubos", "Enjuagando las conchas", "Sacudiendo las toallas", "Persiguiendo la sombrilla"],
        ["ja"] = ["バケツに砂を詰める", "貝がらを洗う", "タオルの砂を払う", "パラソルを追いかける"],
        ["ko"] = ["양동이를 채우고 있어요", "조개껍데기를 씻고 있어요", "수건을 털고 있어요", "파라솔을 쫓아가고 있어요"],
        ["pt"] = ["Enchendo os baldes", "Lavando as conchas", "Sacudindo as toalhas", "Correndo atrás do guarda-sol"],
        ["ru"] = ["Наполняем вёдра", "Моем ракушки", "Вытряхиваем полотенца", "Догоняем зонтик"],
        ["de"] =
        [
            "Eimer werden gefüllt", "Muscheln werden abgespült", "Handtücher werden ausgeschüttelt",
            "Der Sonnenschirm wird eingefangen",
        ],
        ["it"] =
        [
            "Riempimento dei secchielli", "Lavaggio delle conchiglie", "Scrollata agli asciugamani", "Caccia all'ombrellone",
        ],
        ["zh"] = ["裝滿水桶中", "沖洗貝殼中", "抖掉毛巾上的沙子中", "追趕陽傘中"],
        ["ar"] = ["ملء الدلاء", "غسل الأصداف", "نفض المناشف", "مطاردة المظلة"],
        ["tr"] = ["Kovaları Doldurma", "Deniz Kabuklarını Yıkama", "Havluları Silkeleme", "Şemsiyeyi Kovalama"],
        ["cn"] = ["正在装满水桶", "正在冲洗贝壳", "正在抖掉毛巾上的沙子", "正在追赶遮阳伞"],
    };
}
