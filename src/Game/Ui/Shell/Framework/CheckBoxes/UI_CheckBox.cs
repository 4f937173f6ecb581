namespace OrvelCore;

/// <summary>A switch that shows its two states as pictures or as animations of a skeleton. In a group one box is on.</summary>
public sealed class UI_CheckBox : CheckBoxBase
{
    public const string CheckBoxSpriteNodeName = "CheckBoxSprite";
    public const string CheckBoxSpineNodeName = "CheckBoxSpine";

    public enum CheckBoxShowType
    {
        eSprite,
        eSpine,
    }

    public bool isChecked
    {
        get => State;
        set => Set(value);
    }

    public CheckBoxShowType checkBoxShowType { get; set; }

    /// <summary>The child that shows the state; none where the box is its own picture.</summary>
    public SceneObject? prototypeObjectTransform => Object.Find(NodeName);

    /// <summary>True dresses the picture with the options of its state.</summary>
    public bool useSpriteAdvanceOptions { get; set; }

    public ImageOptions checkSpriteOptions { get; set; } = new();

    public ImageOptions unCheckSpriteOptions { get; set; } = new();

    /// <summary>The name of the skeleton.</summary>
    public string skeletonDataAsset { get; set; } = "";

    public string spineCheckedSkinName { get; set; } = "";

    public string spineUnCheckedSkinName { get; set; } = "";

    public string spineCheckedAnimationName { get; set; } = "";

    public string spineUnCheckedAnimationName { get; set; } = "";

    /// <summary>True plays the skeleton with the options of its state.</summary>
    public bool useSpineAdvanceOptions { get; set; }

    public SpineOptions checkedSpineOptions { get; set; } = new();

    public SpineOptions unCheckedSpineOptions { get; set; } = new();

    protected override ImageOptions? Options => (useSpriteAdvanceOptions, State) switch
    {
        (false, _) => null,
        (_, true) => checkSpriteOptions,
        _ => unCheckSpriteOptions,
    };

    private string NodeName => checkBoxShowType == CheckBoxShowType.eSprite ? CheckBoxSpriteNodeName : CheckBoxSpineNodeName;

    /// <summary>For templates: gives it the child that its way of showing needs.</summary>
    public void GenerateByShowType()
    {
        RemovePreAddedChild();
        if (checkBoxShowType == CheckBoxShowType.eSprite) Target = Object.AddImage(NodeName, null, 0, 0, 100, 100);
        else Object.AddBox(NodeName, 0, 0, 100, 30).AddComponent<SkeletonRenderer>();
    }

    public void RemovePreAddedChild()
    {
        Object.Find(CheckBoxSpriteNodeName)?.DestroyNow();
        Object.Find(CheckBoxSpineNodeName)?.DestroyNow();
    }

    /// <summary>Makes that child as large as the box.</summary>
    public void SynchronousRectTransformToChild()
    {
        var size = Object.GetUiRect().Size;
        prototypeObjectTransform?.GetUiRect().Place(0, 0, size.X, size.Y);
    }

    /// <summary>The box of a group that is on stays on.</summary>
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (group == null || !State) base.OnPointerClick(pointer);
    }

    protected override bool TakesOver(UI_CheckBoxGroup members) => State && !members.allowSwitchOff;

    protected override void OnFirstFrame() => Refresh();

    protected override void Draw()
    {
        if (checkBoxShowType == CheckBoxShowType.eSprite) base.Draw();
        else if (skeletonDataAsset.Length > 0 && prototypeObjectTransform?.GetComponent<SkeletonRenderer>() is { } skeleton)
            Play(skeleton);
    }

    private void Play(SkeletonRenderer skeleton)
    {
        skeleton.Skeleton = skeletonDataAsset;
        skeleton.Skin = State ? spineCheckedSkinName : spineUnCheckedSkinName;
        skeleton.ToSetupPose();
        var options = State ? checkedSpineOptions : unCheckedSpineOptions;
        if (!useSpineAdvanceOptions) options = new();
        skeleton.Play(State ? spineCheckedAnimationName : spineUnCheckedAnimationName, options.m_Loop);
        skeleton.Speed = options.m_Freeze ? 0 : options.m_TimeScale;
        skeleton.IsUnscaled = options.m_UnScaleTime;
        skeleton.Tint = options.m_Color;
    }
}
