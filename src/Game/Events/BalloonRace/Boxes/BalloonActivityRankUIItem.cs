namespace orvel.game;

/// <summary>A row of the list: rank, face, name, total, and the chest that the rank would bring.</summary>
public sealed class BalloonActivityRankUIItem : Component
{
    public const int LastRankWithChest = 15;

    /// <summary>The medals of the first three.</summary>
    public required SceneObject[] badges { get; init; }

    public required Label rankingNumber { get; init; }

    public required Image headIcon { get; init; }

    public required Label userName { get; init; }

    public required Label collectNum { get; init; }

    /// <summary>A rival's new pieces.</summary>
    public required Label gain { get; init; }

    /// <summary>Gold, silver, bronze and wood.</summary>
    public required SceneObject[] boxes { get; init; }

    /// <summary>Tells what the chest holds.</summary>
    public required PresentHint hint { get; init; }

    /// <summary>Its upper edge, counted upwards from that of what it lies on.</summary>
    public float Y
    {
        get => Object.GetUiRect().AnchoredPosition.Y;
        set => Object.GetUiRect().AnchoredPosition = new(0, value);
    }

    public void SetData(RankListItemData data)
    {
        for (var i = 0; i < badges.Length; i++)
        {
            badges[i].SetActive(data.rank == i + 1);
            boxes[i].SetActive(data.rank == i + 1);
        }

        boxes[^1].SetActive(data.rank > badges.Length && data.rank <= LastRankWithChest);
        var rank = data.rank;
        hint.Contents = () => rank <= LastRankWithChest ? BalloonActivityController.PrizeOf(rank) : [];
        rankingNumber.Object.SetActive(data.rank > badges.Length);
        rankingNumber.Text = $"{data.rank}";
        collectNum.Text = StringUtil.FormatNum(data.bombCount);
        gain.Object.SetActive(data.gain > 0);
        gain.Text = $"+{data.gain}";
        data.SetHeadIconAndName(headIcon, userName);
    }
}
