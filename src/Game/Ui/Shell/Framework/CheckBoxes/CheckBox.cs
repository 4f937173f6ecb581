namespace OrvelCore;

/// <summary>
/// The plainer check box: pictures only. Every click counts, and a group that may not be off keeps its last box on.
/// </summary>
public sealed class CheckBox : CheckBoxBase
{
    public enum CheckBoxType
    {
        eNone,
        eSprite,
        eSpine,
    }

    public bool isOn
    {
        get => State;
        set => Set(value);
    }

    public CheckBoxType checkBoxType { get; set; } = CheckBoxType.eSprite;

    public ImageAdvancedOptions CheckSpriteAdvancedOptions { get; set; } = new();

    public ImageAdvancedOptions UnCheckSpriteAdvancedOptions { get; set; } = new();

    protected override ImageOptions? Options =>
        (State ? CheckSpriteAdvancedOptions : UnCheckSpriteAdvancedOptions) is { mUsingAdvancedOptions: true } own ? own : null;

    /// <summary>For templates: shows the box in the one way that its type needs, and no longer in the other.</summary>
    public void OnCheckBoxTypeChanged()
    {
        var isPicture = checkBoxType == CheckBoxType.eSprite;
        var isSkeleton = checkBoxType == CheckBoxType.eSpine;
        if (isPicture) Target = GetComponent<Image>() ?? Object.AddComponent(new Image());
        if (isSkeleton && GetComponent<SkeletonRenderer>() == null) Object.AddComponent(new SkeletonRenderer());
        GetComponent<Image>()?.Enabled = isPicture;
        GetComponent<SkeletonRenderer>()?.Enabled = isSkeleton;
    }

    protected override void Draw()
    {
        if (checkBoxType == CheckBoxType.eSprite) base.Draw();
    }

    protected override bool TakesOver(UI_CheckBoxGroup members) => State || (!members.AnyTogglesOn() && !members.allowSwitchOff);
}
