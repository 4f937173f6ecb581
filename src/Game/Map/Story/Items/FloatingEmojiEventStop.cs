namespace orvel.game;

/// <summary>Takes the feeling over somebody's head away.</summary>
public sealed class FloatingEmojiEventStop : PersonItem
{
    protected override void Trigger(MapCharactorObject person) => person.CloseFloatingEmoji();
}
