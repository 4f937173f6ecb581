namespace orvel.game;

/// <summary>All languages of the game that the system has letters for.</summary>
[Box("Popup/LanguageSettingBox", PopupPanelType.LanguageSettingBox)]
public sealed class LanguageSettingBox : PopupPanel
{
    private const float DelayBeforeScroll = 0.12f;
    private const float ScrollsASecond = 3;

    private static readonly Curve ScrollSpeedChangeCurve = Curve.From(0, 1, 1, Ease.InOutSine);

    private LanguageSettingBoxItem? _curSelectedItem;

    /// <summary>The pattern of all entries.</summary>
    public required LanguageSettingBoxItem firstItem { get; init; }

    /// <summary>
    /// Gets the names of the languages ready while the settings are open, one in a frame: they are written in several fonts, and
    /// the first letter of each takes long to read.
    /// </summary>
    public static IEnumerator<Wait?> PrepareNames()
    {
        foreach (var code in LangConfig.ActiveLang.Where(LangConfig.CanBeRead))
        {
            yield return null;
            Lettering.Current.Prepare(LangConfig.Current.GetLangByKey($"langName.{code}"));
        }
    }

    public void OnLangSelect(LanguageSettingBoxItem item) =>
        PopupPanelManager.Current?.ShowLanguageSettingComfirmBox(item.langKeyCode);

    public void OnClose() => PopupPanelManager.Current?.HideLanguageSettingBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        foreach (var code in LangConfig.ActiveLang.Where(LangConfig.CanBeRead))
        {
            var item = firstItem.Object.Copy(firstItem.Object.Parent).GetComponent<LanguageSettingBoxItem>()!;
            item.containerBox = this;
            item.langKeyCode = code;
            item.Object.Name = "language_" + code;
            item.Mark(code == LangConfig.Current.CurLangCode);
            if (code == LangConfig.Current.CurLangCode) _curSelectedItem = item;
        }

        firstItem.Object.SetActive(false);
        if (_curSelectedItem != null) StartRoutine(ScrollTo(_curSelectedItem.Object));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventManager.RegisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
        base.OnDestroyed();
    }

    /// <summary>Brings an entry to the middle of the list, as far as the list reaches.</summary>
    private IEnumerator<Wait?> ScrollTo(SceneObject entry)
    {
        yield return Wait.Seconds(DelayBeforeScroll);
        var holder = entry.Parent!.GetUiRect();
        var height = holder.Object.Parent!.GetUiRect().Height;
        var target = Math.Clamp(-((height / 2) + entry.GetUiRect().AnchoredPosition.Y), 0, Math.Max(0, holder.Height - height));
        for (float time = 0, progress = 0; progress < 1; time += World.Clock.Delta)
        {
            progress = Math.Clamp(ScrollSpeedChangeCurve.At(time * ScrollsASecond), 0, 1);
            holder.AnchoredPosition = holder.AnchoredPosition with { Y = progress * target };
            yield return null;
        }
    }
}
