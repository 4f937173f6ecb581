/*
 * Passes the feeling and its timing to the person in one call; with neverStop set, showTime is
 * ignored and float.MaxValue goes in its place.
 */
namespace orvel.game;

/// <summary>Shows a feeling over somebody's head.</summary>
public sealed class FloatingEmojiEventPlay : PersonItem
{
    public FloatEmojiType emojiType { get; set; }

    public bool neverStop { get; set; }

    public float delay { get; set; }

    public float showTime { get; set; } = 1.5f;

    public Vector2 offset { get; set; }

    protected override void Trigger(MapCharactorObject person) =>
        person.ShowFoatingEmoji(emojiType, neverStop ? float.MaxValue : showTime, offset, delay, neverStop);
}
