namespace orvel.game;

/// <summary>Opens and closes a row of the side bar that has more than one button.</summary>
public sealed class MapButtonGroupArrow : Component
{
    public bool toLeft
    {
        get;

        set
        {
            field = value;

            // Turned, not mirrored: its scale belongs to the press of the button.
            Object.LocalAngle = value ? 180 : 0;
        }
    }

    public bool isVisible
    {
        get => Picture.CatchesPointer;
        set
        {
            Picture.CatchesPointer = value;
            Picture.Tint = Color.White.WithAlpha(value ? 1 : 0);
        }
    }

    private Image Picture => GetComponent<Image>()!;

    protected override void OnCreated() => isVisible = false;
}
