namespace orvel.game;

/// <summary>Somebody's avatar, until the picture from a social network has come.</summary>
public sealed class HeadIcon : Component
{
    /// <summary>The bound value that says whose picture has come.</summary>
    public const string PictureKey = "Picture";

    public required Image picture { get; init; }

    public required Image avatar { get; init; }

    public string facebookId { get; private set; } = "";

    /// <summary>An unknown number has the avatar 0.</summary>
    public static Sprite? AvatarOf(int number) =>
        AssetUtility.CreateIconImage($"Avata{(number is >= 1 and <= GameConfig.AVATAR_COUNT ? number : 0)}");

    public void SetFaceBookId(string id, int avatarId)
    {
        facebookId = id;
        avatar.Sprite = AvatarOf(avatarId);
        ShowPicture(false);
    }

    public void UpdateHeadImage(Sprite sprite) => picture.Sprite = sprite;

    protected override void OnCreated() => ModelBinder.BindProp(PictureKey, FaceBookIconDownloaded);

    protected override void OnDestroyed() => ModelBinder.UnbindProp(PictureKey, FaceBookIconDownloaded);

    private void FaceBookIconDownloaded(object? value)
    {
        if (facebookId.Length > 0 && Object.IsActive && facebookId.Equals(value)) ShowPicture(true);
    }

    private void ShowPicture(bool isShown)
    {
        picture.Object.SetActive(isShown);
        avatar.Object.SetActive(!isShown);
    }
}
