namespace orvel.game;

/// <summary>Boxes that lie in a wide window and stand upright in a tall one, where they would be small otherwise.</summary>
public static class UprightParts
{
    /// <summary>
    /// Gives a part another place in tall windows, and another size where one is named. Call it when the part stands where
    /// it belongs in a wide one, and only on parts whose size nothing animates before they show.
    /// </summary>
    public static void Upright(this SceneObject part, float x, float y, float width = 0, float height = 0, float growth = 1)
    {
        var lying = TransformProperties.Of(part);
        part.AddComponent(new TransformInfo
        {
            propertiesLandscape = lying,
            propertiesPortrait = lying with
            {
                anchoredPosition3D = new(x, y, 0),
                localScale = lying.localScale * new Vector3(growth, growth, 1),
                sizeDelta = new(width > 0 ? width : lying.sizeDelta.X, height > 0 ? height : lying.sizeDelta.Y),
            },
        });
    }

    /// <summary>Shows a part in tall windows alone.</summary>
    public static void OnlyUpright(this SceneObject part) => ShowIn(part, 0, 1);

    /// <summary>Shows a part in wide windows alone.</summary>
    public static void OnlyLying(this SceneObject part) => ShowIn(part, 1, 0);

    /// <summary>
    /// The same for a panel that lies in a <see cref="SquareFit"/>. Its title and its closing button go along. What stays free
    /// above and below it has room for the ribbon, and for counters and buttons where it shows any.
    /// </summary>
    public static void Upright(this Image panel, float width, float height, float free = 280)
    {
        const float around = 80;
        panel.Object.Upright(0, panel.Rect.AnchoredPosition.Y, width, height);
        panel.Object.Parent!.GetComponent<SquareFit>()!.NeedsInTall = new(width + around, height + free);
    }

    private static void ShowIn(SceneObject part, float wide, float tall)
    {
        var shown = TransformProperties.Of(part);
        part.AddComponent(new TransformInfo
        {
            propertiesLandscape = shown with { localScale = shown.localScale * wide },
            propertiesPortrait = shown with { localScale = shown.localScale * tall },
        });
    }
}
