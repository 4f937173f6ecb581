namespace orvel.game;

/// <summary>The two places, just out of sight on either side of the board, where fly mobs wait.</summary>
public sealed class AlternateFlyMobPlatform : Component
{
    private const float Margin = 0.7f, Height = 5, Seat = 0.385f;

    private SceneObject[] _mobs = [];

    public void Init(bool active)
    {
        Object.SetActive(active);
        if (!active) return;
        var side = (((Camera.Main?.View.Width ?? 0) / 2) + Margin) / (LevelBoard.Current?.boardScale ?? 1);
        _mobs = [Slot(0, side), Slot(1, -side)];
    }

    public SceneObject? GetMobByIndex(int index) => _mobs.ElementAtOrDefault(index);

    /// <summary>Seats a mob on the first free place, if there is one.</summary>
    public void AddMob(ElementModel model, Grid grid)
    {
        if (Array.Find(_mobs, slot => slot.Children.Count == 0) is not { } free) return;
        if (AssetUtility.CreateElement(model, false, grid) is not { } view) return;
        grid.AddItem(view);
        view.StopAnim();
        view.Object.SetParent(free, false);
        view.Object.LocalPosition = new(0, Seat * view.Object.LocalScale.Y, 0);
    }

    private SceneObject Slot(int index, float x) => new("flyMobHolder_" + index, Object) { LocalPosition = new(x, Height, 0) };
}
