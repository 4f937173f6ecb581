namespace orvel.game;

/// <summary>The ring that fills while a piece of furniture is held.</summary>
public sealed class EditorPressProgress : ContentUIBase<EditorPressProgress>
{
    public required Image bar { get; init; }

    public void Show(Vector2 screenPos)
    {
        content.LocalPosition = new(PointerSet.ToLocal(Object, screenPos), 0);
        Show();
    }

    public void UpdatePrograss(float progress) => bar.FillTo(progress);

    protected override void OnCreated() => Hide();
}
