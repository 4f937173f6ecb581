namespace orvel.game;

/// <summary>One of the five days in the daily bonus box.</summary>
public sealed class DailyBonusRewardItem : Component
{
    /// <summary>So many rewards lie side by side in peace. More of them move closer together.</summary>
    internal const int Roomy = 3;

    private const float Closer = -64;

    public required SceneObject _backNormal { get; init; }

    public required SceneObject _backFocus { get; init; }

    public required SceneObject _titleOrange { get; init; }

    public required SceneObject _titleGreen { get; init; }

    public required SkeletonRenderer _smallBox { get; init; }

    /// <summary>Holds the icons of the rewards.</summary>
    public required SceneObject _itemContent { get; init; }

    /// <summary>The icon of the first reward; the others get copies. Its first child shows the picture.</summary>
    public required SceneObject _rewardItem { get; init; }

    public required SceneObject _checkMark { get; init; }

    public required StylePromise promise { get; init; }

    /// <summary>Furniture without the empty rim that it has on the map, or it would look smaller than a coin.</summary>
    internal static Sprite? LookOf(SystemAwardItem reward)
    {
        var look = AssetUtility.CreateSystemItem(reward.type, reward.subType);
        return reward.type == SysteItemType.Skin ? look?.Painted : look;
    }

    /// <param name="state">Where the day stands.</param>
    /// <param name="today">What today brings.</param>
    /// <param name="hasHistory">It is known what the days before brought.</param>
    /// <param name="day">Which day of the cycle this is, from 1 to 5.</param>
    public void SetState(DailyBonusRewardItemState state, IReadOnlyList<SystemAwardItem> today, bool hasHistory, int day)
    {
        var isToday = state == DailyBonusRewardItemState.Active;
        var isPassed = state == DailyBonusRewardItemState.Unlock;
        var isTicked = isPassed && hasHistory;
        _backNormal.SetActive(!isToday);
        _backFocus.SetActive(isToday);
        _titleOrange.SetActive(!isToday && !isPassed);
        _titleGreen.SetActive(isToday || isPassed);
        _smallBox.Object.SetActive(!isTicked);
        _itemContent.SetActive(isTicked);
        _checkMark.SetActive(isTicked);
        if (isToday)
        {
            SetRewardImage(today);
            _smallBox.Happened += HandleEvent;
            _smallBox.Play("strike");
        }
        else if (isTicked)
        {
            SetRewardImage(
                GameManager.Instance.User!.dailybonus.DailyRewards.FirstOrDefault(got => got.dayIndex == day)?.reward ?? []);
        }
        else if (isPassed)
        {
            _smallBox.Play("still_2");
        }
    }

    private void HandleEvent(SkeletonPlay play, string name)
    {
        if (name != DailyBonusBox.AppearEvent) return;
        _itemContent.LocalScale = Vector3.Zero;
        _itemContent.SetActive(true);
        _itemContent.RunAction(new KKScaleTo(0.2f, 1));
    }

    private void SetRewardImage(IReadOnlyList<SystemAwardItem> rewards)
    {
        _rewardItem.SetActive(rewards.Count > 0);
        if (rewards.Count > Roomy) _itemContent.GetComponent<HorizontalLayout>()!.Spacing = Closer;
        for (var i = 0; i < rewards.Count; i++)
        {
            var icon = i == 0 ? _rewardItem : _rewardItem.Copy(_rewardItem.Parent);
            icon.Children[0].GetComponent<Image>()!.Sprite = LookOf(rewards[i]);
        }
    }
}
