namespace orvel.game;

/// <summary>
/// The styles of one piece of furniture. Each is shown in the room at once; only confirming keeps it and pays for it.
/// </summary>
public sealed class SkinCustomizePanel : ContentUIBase<SkinCustomizePanel>, IEscape
{
    public const string UpdateEditerSkinEvent = "UpdateEditerSkin";

    /// <summary>So many are seen without scrolling.</summary>
    public const int MaxCount = 6;

    /// <summary>Canvas units at the sides of the window, and at its top where no scene has put the counters away.</summary>
    private const float Margin = 40, CountersHeight = 120;

    private List<SkinChoiceItem> _items = [];
    private IReadOnlyList<SkinItem> _skinItems = [];
    private SkinStatus _skinStatus = null!;
    private int _index;
    private bool _isClosing;

    public required UIElementEffect skinInfo { get; init; }

    public required ScrollView scrollRect { get; init; }

    /// <summary>The first entry, and the pattern of the others.</summary>
    public required SkinChoiceItem firstItem { get; init; }

    /// <summary>Say that there is more to the left and to the right.</summary>
    public required SceneObject leftView { get; init; }

    public required SceneObject rightView { get; init; }

    /// <summary>Points at the chosen entry while that can be seen.</summary>
    public required SceneObject _selected { get; init; }

    /// <summary>One of these two stands where the price belongs.</summary>
    public required SceneObject _owned { get; init; }

    public required SceneObject _unowned { get; init; }

    /// <summary>On the first of them: whether the style is the player's, or a gift until one has been picked.</summary>
    public required UITextLanguage _ownedText { get; init; }

    public required Label _coinNum { get; init; }

    public required Label _name { get; init; }

    public required SceneObject _cancel { get; init; }

    /// <summary>
    /// What the panel and the counters leave of the window, in shares of it: there the whole piece is seen.
    /// </summary>
    public static Rect FreePart
    {
        get
        {
            var canvas = World.Current.Screen.Size / World.Current.Screen.DesignScale;
            var side = Margin / canvas.X;
            var low = StyleTemplates.PanelTop / canvas.Y;
            var top = CutsceneManager.IsBlocking ? Margin : CountersHeight;
            return new(side, low, 1 - (2 * side), 1 - low - (top / canvas.Y));
        }
    }

    /// <summary>The piece whose style is being chosen.</summary>
    public string Slot => Selected.id;

    private SkinItem Selected => _skinItems[_index];

    private bool IsFirstPick => _skinStatus.IsInitFree() && Selected.initFree;

    /// <summary>
    /// Lets everything that shows a piece wear one of its styles. The first one of a piece is put together before the player's
    /// eyes.
    /// </summary>
    public static void SetSkin(SkinItem skinItem, bool isInitSkin, bool selected)
    {
        foreach (var thing in ThingsOf(skinItem))
        {
            MapObjectSeletedEffect.Cancel(thing.CurrSkin);
            thing.SetSkin(skinItem.index);
            if (selected) MapObjectSeletedEffect.Selected(thing.CurrSkin);
            thing.PlayChangeSkinAnim(isInitSkin || DevTools.Current.changeSkinPlayAnim);
        }
    }

    public void Show(string skinId, bool allowCancel, SkinCustomizePanelEntry entry)
    {
        _isClosing = false;
        StopRoutines();
        if (IsShow) RecoverSkin();
        Show();
        skinInfo.ShowAnim();

        var user = MapManager.Current!.User;
        _skinItems = GameManager.Instance.viewAllSkins ? SkinConfig.Current.GetItems(skinId) : user.GetUnlockSkins(skinId);
        _skinStatus = user.GetSkinStatus(skinId);
        if (_skinItems.Count == 0)
        {
            GameDebug.LogError($"[SkinCustomizePanel] \"{skinId}\" has no styles to choose from.");
            Hide();
            return;
        }

        while (_items.Count < _skinItems.Count)
        {
            _items.Add(firstItem.Object.Copy(firstItem.Object.Parent).GetComponent<SkinChoiceItem>()!);
        }

        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < _skinItems.Count);
            if (i < _skinItems.Count) _items[i].UpdateItem(_skinStatus, _skinItems[i]);
        }

        var indexes = _skinItems.Select(item => item.index).ToList();
        scrollRect.IsHorizontal = indexes.Count > MaxCount;
        StyleTemplates.FitTo(scrollRect, indexes.Count, allowCancel);
        SetIndex(Math.Max(0, indexes.IndexOf(_skinStatus.CurrSkin)));
        var things = ThingsOf(Selected).ToList();
        MapArt.BringSoon(this, MapArt.TexturesOfLooks(things), null);
        foreach (var thing in things) MapObjectSeletedEffect.Selected(thing.CurrSkin);
        if (MapManager.Current.Indicators.GetValueOrDefault(skinId) is { } place)
            MapManager.Current.BeginShow(things, place.View);

        // Only then have the entries their places.
        After(0, () => MoveToIndex(indexes.FindIndex(_skinStatus.IsNewUnlockSkin) is >= 0 and var unseen ? unseen : _index));
        _cancel.SetActive(allowCancel);
    }

    public void SelectItem(SkinChoiceItem entry)
    {
        if (_isClosing) return;
        SetIndex(_items.IndexOf(entry));
        var chosen = Selected;

        // A finished room has yet to get it, and by then the player may have gone on.
        MapArt.BringSoon(this, MapArt.TexturesOfLooks(ThingsOf(chosen), chosen.index), () =>
        {
            if (!_isClosing && Selected == chosen) SetSkin(chosen, false, true);
        });
    }

    public void OnClickConfirm()
    {
        if (_isClosing) return;
        var user = GameManager.Instance.User!;
        var skin = Selected;
        var before = _skinStatus.CurrSkin;
        var wasInitFree = _skinStatus.IsInitFree();
        var isGift = IsFirstPick && !_skinStatus.IsOwnSkin(skin.index);
        if (!_skinStatus.IsOwnSkin(skin.index) && !isGift)
        {
            if (user.Cash < skin.coinCost)
            {
                PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.BuySkin));
                return;
            }

            user.ReduceCash(skin.coinCost, UseCashSourceType.ChangeSkin);
        }

        _skinStatus.GotSkin(skin.index, TrackGotSource.Edit, false);
        _skinStatus.CurrSkin = skin.index;
        GameManager.Instance.SaveData();
        var map = MapManager.Current!;
        var status = _skinStatus;
        MapArt.BringSoon(map, MapArt.TexturesOfLooks(ThingsOf(skin), skin.index), () =>
        {
            // The player may have confirmed another one by then.
            if (status.CurrSkin != skin.index) return;
            SetSkin(skin, isGift, false);
            if (skin.index != before) SoundManager.Instance?.PlaySound("House_Change");

            // The home keeps it from now on, also while nobody looks there.
            map.BringArt();
        });
        Hide();
        if (skin.index == before) return;
        if (wasInitFree) PlatformSocial.Instance.TryGotFirstEditerAchievement();
        MapManager.Current?.NextCutsceneId = skin.CutsceneId;
    }

    /// <summary>Scrolls to a style, if it is among those shown.</summary>
    public void MoveToSkin(int skinIndex)
    {
        if (_skinItems.ToList().FindIndex(item => item.index == skinIndex) is >= 0 and var position) MoveToIndex(position);
    }

    public void OnClickCancel()
    {
        if (_isClosing) return;
        RecoverSkin();
        Hide();
    }

    public bool CanEscape()
    {
        if (IsShow && _cancel.ActiveSelf) OnClickCancel();
        return IsShow;
    }

    public override void Hide()
    {
        _isClosing = true;
        foreach (var thing in _skinItems.Take(1).SelectMany(ThingsOf)) MapObjectSeletedEffect.Cancel(thing.CurrSkin);
        After(skinInfo.HideAnim(), () =>
        {
            MapManager.Current?.EndShow();
            base.Hide();
            EventManager.ExecuteEvent(UpdateEditerSkinEvent, "", SkinCustomizePanelEntry.None);
        });
    }

    protected override void OnCreated()
    {
        _items = [firstItem];
        scrollRect.Scrolled += _ => UpdateSelectedView();
        skinInfo.actionFinishCallback += interrupted =>
        {
            if (!interrupted && skinInfo.IsShowAction) EventManager.ExecuteEvent(PopupPanel.UI_VIEW_SHOW_FINISHED, Object.Name);
        };
        content.SetActive(false);
    }

    private static IEnumerable<MapEnviromentObject> ThingsOf(SkinItem skin) =>
        MapManager.Current?.MapObjects.Values.OfType<MapEnviromentObject>().Where(thing => thing.Slot == skin.id) ?? [];

    private void RecoverSkin()
    {
        foreach (var thing in _skinItems.Take(1).SelectMany(ThingsOf))
        {
            MapObjectSeletedEffect.Cancel(thing.CurrSkin);
            thing.RecoverSkin();
        }
    }

    private void SetIndex(int position)
    {
        _index = position;
        for (var i = 0; i < _skinItems.Count; i++) _items[i].UpdateSelected(i == position);
        _name.Text = Selected.Name;
        _coinNum.Text = StringUtil.FormatNum(Selected.coinCost);
        var isOwned = _skinStatus.IsOwnSkin(Selected.index);
        _ownedText.langKey = isOwned ? "skin.owned" : "task.active.free";
        _ownedText.Refresh(false);
        _owned.SetActive(isOwned || IsFirstPick);
        _unowned.SetActive(!_owned.ActiveSelf);
        MoveToIndex(position);
    }

    private void MoveToIndex(int position)
    {
        if (_skinItems.Count > MaxCount) scrollRect.HorizontalPosition = position / (_skinItems.Count - 1f);
        UpdateSelectedView();
    }

    private void UpdateSelectedView()
    {
        var scrolls = _skinItems.Count > MaxCount;
        leftView.SetActive(scrolls && scrollRect.HorizontalPosition > 0.001f);
        rightView.SetActive(scrolls && scrollRect.HorizontalPosition < 0.999f);
        var x = _items[_index].Object.LocalPosition.X + scrollRect.Content!.Object.LocalPosition.X;
        _selected.LocalPosition = _selected.LocalPosition with { X = x };
        _selected.SetActive(Math.Abs(x) < scrollRect.Viewport!.Width / 2);
    }
}
