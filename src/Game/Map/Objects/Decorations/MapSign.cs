/*
 * Keeps a name label in step with the sign's look and its skeleton's animations. ShowSkin ties the
 * handlers to the current skeleton, they set IsAniming, and its setter refreshes the label, as a
 * change of name does.
 */
namespace orvel.game;

/// <summary>A sign with the name of whoever lives here. The name keeps away while the sign is being built or moves.</summary>
public sealed class MapSign : MapEnviromentObject
{
    private SkeletonRenderer? _skeleton;

    public required Label signText { get; init; }

    public bool IsAniming
    {
        get;
        set
        {
            field = value;
            UpdateNameView();
        }
    }

    public override void ShowSkin(int index, bool isShown)
    {
        base.ShowSkin(index, isShown);
        var skeleton = CurrSkin?.GetComponentInChildren<SkeletonRenderer>();
        // The handlers move only when the skeleton changes; otherwise each call would add them
        // again. The old one can no longer report its end, so the flag is cleared here.
        if (skeleton != _skeleton)
        {
            _skeleton?.Started -= OnAnimStart;
            _skeleton?.Completed -= OnAnimComplete;
            _skeleton = skeleton;
            _skeleton?.Started += OnAnimStart;
            _skeleton?.Completed += OnAnimComplete;
            IsAniming = false;
        }

        UpdateNameView();
    }

    public void UpdateNameView()
    {
        signText.Text = MapManager.Current?.User.PlayerName ?? "";
        signText.Object.SetActive(CurrentSkinIndex >= 0 && IsSeen && !IsAniming);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On(UserModel.OBJECT_NAME_CHANGED, UpdateNameView);
    }

    /// <summary>
    /// "still_1" leaves the name visible, "strike_3" hides it until the play completes.
    /// </summary>
    private void OnAnimStart(SkeletonPlay play) => IsAniming = !play.Animation.Contains("still", StringComparison.Ordinal);

    private void OnAnimComplete(SkeletonPlay play) => IsAniming = false;
}
