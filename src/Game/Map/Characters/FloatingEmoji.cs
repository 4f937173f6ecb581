namespace orvel.game;

/// <summary>A small sign of a feeling. It hangs on somebody's head, and so goes out of sight and stops its clocks with him.</summary>
public sealed class FloatingEmoji : Component
{
    public const string TemplatePath = "environment/MapFloatingEmoji";

    private float _delay;
    private float _showTime;
    private bool _loop;

    public required SkeletonRenderer skeleton { get; init; }

    public static FloatingEmoji? AddToActor(MapCharactorObject actor) =>
        AssetUtility.LoadAsset(TemplatePath)?.Copy(actor.headRoot).GetComponent<FloatingEmoji>();

    public void Show(FloatEmojiType emojiType, float showTime, Vector2 offset, float delay, bool loop)
    {
        (_delay, _showTime, _loop) = (delay, showTime, loop);
        (skeleton.Skin, skeleton.Enabled) = (emojiType.ToString(), false);
        Object.LocalPosition = new(offset, 0);
    }

    public void Hide() => Object.Destroy();

    protected override void OnUpdate(float delta)
    {
        if (skeleton.Enabled)
        {
            if ((_showTime -= delta) <= 0) Hide();
        }
        else if ((_delay -= delta) <= 0)
        {
            skeleton.Enabled = true;
            skeleton.Play("animation", _loop);
        }
    }
}
