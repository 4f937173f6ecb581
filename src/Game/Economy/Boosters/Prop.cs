using System.Globalization;

namespace orvel.game;

/// <summary>A slot for a start booster in the box before a level.</summary>
public sealed class Prop : Component, ITutorTarget
{
    private Action<Prop>? _touchHander;

    /// <summary>Shown while the player has not come far enough for it.</summary>
    public SceneObject? lockedView { get; set; }

    /// <summary>Tells there from which level on there is one.</summary>
    public Label? lockedText { get; set; }

    /// <summary>The same for a player who already got some.</summary>
    public SceneObject? lockedHalfView { get; set; }

    public Image? lockedHalfImage { get; set; }

    public Label? lockedHalfNum { get; set; }

    public SceneObject? unlockedView { get; set; }

    /// <summary>Chosen for the next level.</summary>
    public SceneObject? selectedView { get; set; }

    public SceneObject? numView { get; set; }

    /// <summary>Shown when there are none left: a touch buys some.</summary>
    public SceneObject? addView { get; set; }

    public Label? numLabel { get; set; }

    public Image? itemRender { get; set; }

    public StartPropType propType { get; set; }

    public bool CanBeTaught { get; private set; }

    public void RegistTouchHander(Action<Prop> handler) => _touchHander = handler;

    public void OnClick() => _touchHander?.Invoke(this);

    public void SetType(StartPropType type)
    {
        if (itemRender.Exists()) itemRender.Sprite = AssetUtility.CreateStartPropImage(type);
    }

    public void SetModel(StartPropModel model)
    {
        CanBeTaught = model is { locked: false, num: > 0 };
        var isHalf = model.locked && model.num > 0;
        lockedView?.SetActive(model.locked && !isHalf);
        if (lockedText.Exists())
        {
            lockedText.Text =
                LangConfig.Current.GetLangByKey("level.title", PropConfig.Current.GetPropItemByEnum(model.type)?.UnlockLevel);
        }

        lockedHalfView?.SetActive(isHalf);
        unlockedView?.SetActive(!model.locked);
        if (isHalf)
        {
            if (lockedHalfImage.Exists()) lockedHalfImage.Sprite = AssetUtility.CreateStartPropImage(model.type);
            if (lockedHalfNum.Exists()) lockedHalfNum.Text = Text(model.num);
        }

        if (model.locked) return;
        SetType(model.type);
        selectedView?.SetActive(model.isUsed);
        numView?.SetActive(!model.isUsed && model.num > 0);
        addView?.SetActive(!model.isUsed && model.num < 1);
        if (numLabel.Exists()) numLabel.Text = Text(model.num);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
