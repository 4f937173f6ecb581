/*
 * Builds the panel that asks for file access onto a given root and hands back the LauncherLoader
 * that goes with it. AddLoader makes the panel with a notice and two buttons, and passes their
 * labels through Speaking, which hangs the entries of Texts on each. The panel starts out of
 * sight; the loader holds it together with the three labels, so both showing it and choosing the
 * words can go through that one object.
 */
namespace orvel.game;

/// <summary>What the first scene shows where a permission is missing. No table is read yet, so it brings its own words.</summary>
public static class PermissionPanel
{
    /// <summary>
    /// Each read builds the whole table anew, so the three labels that Speaking fills share no
    /// dictionaries. The notice and the button have a pair of keys each, with and without ".first",
    /// and the words differ: "Allow" for the first, "Settings" for the other. The last entry is
    /// looked up in StartProblemTexts.All, and throws a KeyNotFoundException here if "common.quit"
    /// is renamed there.
    /// </summary>
    private static Dictionary<string, Dictionary<string, string>> Texts => new()
    {
        ["READ_EXTERNAL_STORAGE.first"] = new()
        {
            ["en"] = "The game needs to read its files.",
            ["fr"] = "Le jeu doit lire ses fichiers.",
            ["es"] = "El juego necesita leer sus archivos.",
            ["ja"] = "ゲームのファイルを読み込む必要があります。",
            ["ko"] = "게임 파일을 읽어야 해요.",
            ["pt"] = "O jogo precisa ler seus arquivos.",
            ["ru"] = "Игре нужен доступ к своим файлам.",
            ["de"] = "Das Spiel muss seine Dateien lesen.",
            ["it"] = "Il gioco deve leggere i suoi file.",
            ["zh"] = "遊戲需要讀取它的檔案。",
            ["ar"] = "تحتاج اللعبة إلى قراءة ملفاتها.",
            ["tr"] = "Oyunun dosyalarını okuması gerekiyor.",
            ["cn"] = "游戏需要读取它的文件。",
        },
        ["READ_EXTERNAL_STORAGE"] = new()
        {
            ["en"] = "Please allow access to files in the settings.",
            ["fr"] = "Autorise l’accès aux fichiers dans les réglages.",
            ["es"] = "Permite el acceso a los archivos en los ajustes.",
            ["ja"] = "設定でファイルへのアクセスを許可してください。",
            ["ko"] = "설정에서 파일 접근을 허용해 주세요.",
            ["pt"] = "Permita o acesso aos arquivos nos ajustes.",
            ["ru"] = "Разреши доступ к файлам в настройках.",
            ["de"] = "Bitte erlaube den Zugriff auf Dateien in den Einstellungen.",
            ["it"] = "Consenti l’accesso ai file nelle impostazioni.",
            ["zh"] = "請在設定中允許存取檔案。",
            ["ar"] = "يُرجى السماح بالوصول إلى الملفات في الإعدادات.",
            ["tr"] = "Lütfen ayarlardan dosya erişimine izin ver.",
            ["cn"] = "请在设置中允许访问文件。",
        },
        ["button.first"] = new()
        {
            ["en"] = "Allow",
            ["fr"] = "Autoriser",
            ["es"] = "Permitir",
            ["ja"] = "許可",
            ["ko"] = "허용",
            ["pt"] = "Permitir",
            ["ru"] = "Разрешить",
            ["de"] = "Erlauben",
            ["it"] = "Consenti",
            ["zh"] = "允許",
            ["ar"] = "سماح",
            ["tr"] = "İzin ver",
            ["cn"] = "允许",
        },
        ["button"] = new()
        {
            ["en"] = "Settings",
            ["fr"] = "Réglages",
            ["es"] = "Ajustes",
            ["ja"] = "設定",
            ["ko"] = "설정",
            ["pt"] = "Ajustes",
            ["ru"] = "Настройки",
            ["de"] = "Einstellungen",
            ["it"] = "Impostazioni",
            ["zh"] = "設定",
            ["ar"] = "الإعدادات",
            ["tr"] = "Ayarlar",
            ["cn"] = "设置",
        },
        ["quit.game"] = StartProblemTexts.All["common.quit"],
    };

    public static LauncherLoader AddLoader(SceneObject root)
    {
        root.AddComponent(new Canvas { Design = LoadingParts.Design });
        var panel = root.AddPanel("ask", 1040, 480).Object;
        panel.SetActive(false);
        var quit = panel.AddTextButton("buttonQuit", ButtonLook.Blue, "", -235, -120, 420);
        // The buttons are 420 wide and their places 470 apart, which leaves a gap of 50 between
        // them. Their captions are empty here because the words come from Speaking.
        var ask = panel.AddTextButton("buttonAsk", ButtonLook.Green, "", 235, -120, 420);
        var loader = root.AddComponent(new LauncherLoader
        {
            ask = panel,
            notice = Speaking(panel.AddText("notice", "", 0, 80, 880, 220, 50).Object),
            askText = Speaking(ask.Object.Find("Text")!),
            quitText = Speaking(quit.Object.Find("Text")!),
        });
        // The handlers are attached only now, since OnAsk belongs to the loader, and the loader
        // needs the labels of both buttons first.
        quit.Clicked += GameManager.QuitGame;
        ask.Clicked += loader.OnAsk;
        return loader;
    }

    private static UITextLocalLanguage Speaking(SceneObject label)
    {
        // Every label gets all five entries, not just its own, so its text can change by key
        // alone, such as from "button.first" to "button".
        foreach (var (key, infos) in Texts) label.AddComponent(new UITextLocalLanguageInfo { key = key, infos = infos });
        return label.AddComponent<UITextLocalLanguage>();
    }
}
