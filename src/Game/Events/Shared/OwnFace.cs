/*
 * Copies the current user's avatar and name into the picture and the optional label once, at
 * creation; without a user both stay untouched.
 */
namespace orvel.game;

/// <summary>Shows the player's avatar and name.</summary>
public sealed class OwnFace : Component
{
    public required Image picture { get; init; }

    public Label? nameText { get; init; }

    protected override void OnCreated()
    {
        if (GameManager.Instance.User is not { } user) return;
        picture.Sprite = HeadIcon.AvatarOf(user.AvatarId);
        nameText?.HasTags = false;
        nameText?.Text = user.PlayerName;
    }
}
