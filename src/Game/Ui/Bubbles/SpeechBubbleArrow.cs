namespace orvel.game;

/// <summary>The tail of a bubble. It slides along the edge that faces the speaker, and bends towards him.</summary>
public sealed class SpeechBubbleArrow : Component
{
    public required UiRect _backgroundImage { get; init; }

    /// <summary>How far it keeps from the background's sides, and from the edge that it sits on.</summary>
    public Vector2 _offset { get; init; }

    /// <param name="direction">From the middle of the background to the speaker.</param>
    public void UpdateViews(Vector2 direction)
    {
        var size = _backgroundImage.Size;
        var isAbove = direction.Y > 0;
        var isBeside = Math.Abs(direction.X) > size.X / 2;
        Object.LocalAngle = isBeside ? 90 * Math.Sign(direction.X) : 0;
        if (isBeside)
        {
            var y = Math.Clamp(direction.Y + (size.Y / 2), size.Y / 3, size.Y * 2 / 3);
            Object.GetUiRect().AnchoredPosition =
                _backgroundImage.AnchoredPosition + new Vector2(direction.X > 0 ? size.X : 0, y);
            Object.LocalScale = new(direction.X > 0 ? 1 : -1, 1, 1);
            return;
        }

        var x = Math.Max(_offset.X, Math.Min(direction.X + (size.X / 2), size.X - _offset.X));
        Object.GetUiRect().AnchoredPosition =
            _backgroundImage.AnchoredPosition + new Vector2(x, isAbove ? size.Y - _offset.Y : _offset.Y);
        Object.LocalScale = new(direction.X > 0 ? -1 : 1, isAbove ? -1 : 1, 1);
    }
}
