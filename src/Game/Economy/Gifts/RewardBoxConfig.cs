namespace orvel.game;

/// <summary>A gift box: a still picture until it moves. Its animation "shou" opens it, and has to raise an event as it does.</summary>
public sealed class RewardBoxConfig : Component
{
    public required Image image { get; init; }

    public required SkeletonRenderer anim { get; init; }

    /// <summary>Where the rewards come out.</summary>
    public required SceneObject rewardItemMoveBeginPos { get; init; }

    public RewardBoxSourceType sourceType { get; init; }

    public void ShowImage() => Show(false);

    public void ShowAnimation() => Show(true);

    protected override void OnCreated() => ShowImage();

    private void Show(bool moves)
    {
        image.Object.SetActive(!moves);
        anim.Object.SetActive(moves);
    }
}
