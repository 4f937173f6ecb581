namespace orvel.game;

/// <summary>Shows a panel of the scene, and holds the story until that has gone.</summary>
public abstract class UIEvent<T> : PausingItem
    where T : ContentUIBase<T>
{
    protected T? Panel { get; private set; }

    protected virtual T? FindPanel() => ContentUIBase<T>.Current;

    protected override bool CanTrigger() => Timeline.IsWatched && (Panel = FindPanel()) != null;

    protected override void StartAction()
    {
        Panel!.Show();
        Panel.Hided += OnHided;
    }

    protected override void EndAction()
    {
        if (!Panel.Exists()) return;
        Panel.Hided -= OnHided;
        if (Panel.IsShow) Panel.Hide();
    }

    private void OnHided(T panel, EventArgs arguments) => End();
}
