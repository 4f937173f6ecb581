/*
 * Plays a skeleton animation above a followed object for a limited time, after an optional delay.
 * AddToActor fetches an instance that stays hidden until Show starts its clocks; OnLateUpdate then
 * runs them and keeps it in place. Ending goes through SetState, which gives the object back to
 * the pool, so a holder has to ask IsOver before using a kept reference again.
 */
namespace orvel.game;

/// <summary>A small sign of a feeling that floats over somebody's head for a while.</summary>
public sealed class FloatingEmoji : Component
{
    public const string TemplatePath = "environment/MapFloatingEmoji";

    private State _state = State.Hided;
    private SceneObject? _followedTrans;
    private FloatEmojiType _emojiType;
    private Vector3 _offset;
    private float _delay;
    private float _showTime;
    private bool _loop;

    private enum State
    {
        Delaying,
        Showing,
        Hided,
    }

    /// <summary>It has a skin for each feeling.</summary>
    public required SkeletonRenderer skeleton { get; init; }

    public static FloatingEmoji? AddToActor(MapCharactorObject actor)
    {
        if (AssetUtility.InstantiatePrefab(TemplatePath)?.GetComponent<FloatingEmoji>() is not { } emoji) return null;
        emoji.Object.SetParent(actor.Object.Parent, false);
        // It hangs beside the actor, not under his head, so OnLateUpdate has to copy the position.
        emoji._followedTrans = actor.headRoot;
        emoji._state = State.Hided;
        return emoji;
    }

    /// <summary>False also once the pool has handed it to somebody else.</summary>
    public bool IsOver(MapCharactorObject actor) => !IsHided() && _followedTrans == actor.headRoot;

    public bool IsHided() => _state == State.Hided;

    public void Show(FloatEmojiType emojiType, float showTime, Vector2 offset, float delay, bool loop)
    {
        _emojiType = emojiType;
        _showTime = showTime;
        _offset = new(offset, 0);
        _delay = delay;
        _loop = loop;
        Object.SetActive(true);
        SetState(delay > 0 ? State.Delaying : State.Showing);
        // A step of zero seconds puts it over the head at once.
        OnLateUpdate(0);
    }

    public void Hide() => SetState(State.Hided);

    /// <summary>Out of sight its clocks stand still.</summary>
    public void PauseOrResume(bool pause)
    {
        if (!IsHided()) Object.SetActive(!pause);
    }

    protected override void OnLateUpdate(float delta)
    {
        if (IsHided()) return;
        if (_state == State.Showing) _showTime -= delta;
        if (!_followedTrans.Exists() || (_state == State.Showing && _showTime <= 0))
        {
            Hide();
            return;
        }

        // Showing time is counted above, so the step that ends the delay costs none of it: delay
        // 0.1, showTime 2 and delta 0.25 still leave the full 2.
        if (_state == State.Delaying) _delay -= delta;
        if (_state == State.Delaying && _delay <= 0) SetState(State.Showing);
        Object.Position = _followedTrans.Position + _offset;
    }

    private void SetState(State state)
    {
        _state = state;
        // A value outside the enum runs its time unseen.
        skeleton.Enabled = state == State.Showing && Enum.IsDefined(_emojiType);
        if (state == State.Hided) AssetUtility.PoolDestroy(Object);
        if (!skeleton.Enabled) return;
        // The enum member's name picks the skin, so both must be renamed together.
        skeleton.Skin = _emojiType.ToString();
        skeleton.Play("animation", _loop);
    }
}
