/*
 * Shows one friend and flips the tick on a click. The tick is kept in the Info that the box also
 * reads, so a card can be given another friend by calling Show again.
 */
namespace orvel.game;

/// <summary>A friend's card in the box of friends; a click ticks it.</summary>
public sealed class SendMessageItem : Component
{
    private Info? _info;

    public required SceneObject selectedView { get; init; }

    public required HeadIcon headIcon { get; init; }

    public required Label fullName { get; init; }

    public void Show(Info info)
    {
        _info = info;
        fullName.Text = info.friendModel.AutomaticName;
        headIcon.SetFaceBookId(info.friendModel.FbId, info.friendModel.AvatarId);
        selectedView.SetActive(info.selected);
    }

    public void OnSelectChanged()
    {
        if (_info == null) return;
        // The flip yields the new value, so entry and view agree before the box examines its
        // entries.
        selectedView.SetActive(_info.selected ^= true);
        Object.GetComponentInParent<SendMessageBox>()!.OnItemSelectedChanged();
    }

    public sealed class Info(FriendModel friend)
    {
        public FriendModel friendModel => friend;

        public bool selected { get; set; }
    }
}
