namespace orvel.game;

/// <content>What the view is opened with.</content>
public sealed partial class OpenGiftView
{
    /// <summary>
    /// Rewards that the player has been given, and their box. From its making on, the counters hold the rewards back.
    /// </summary>
    public sealed class Data
    {
        private static readonly Vector2 Outside = new(300, 300);

        private readonly HeldGains _held = new(showsCounters: true);

        /// <summary>For a box that is on the screen already. It is lifted over everything.</summary>
        public Data(IReadOnlyList<SystemAwardItem> awards, RewardBoxConfig box, string introduceKey = "")
            : this(box, awards, introduceKey) => UIManager.Instance.AddToHolder(UIHolderType.Effect, box.Object, true);

        /// <summary>For a box that is made from a template.</summary>
        public Data(IReadOnlyList<SystemAwardItem> awards, string path, string introduceKey = "", bool showBlackShade = true)
            : this(Make(path), awards, introduceKey)
        {
            this.showBlackShade = showBlackShade;
            rewardBoxConfig.ShowAnimation();
        }

        private Data(RewardBoxConfig box, IReadOnlyList<SystemAwardItem> awards, string introduceKey)
        {
            this.awards = awards;
            rewardBoxConfig = box;
            this.introduceKey = introduceKey;
            foreach (var award in awards) _held.Hold(award);
        }

        public IReadOnlyList<SystemAwardItem> awards { get; }

        public RewardBoxConfig rewardBoxConfig { get; }

        /// <summary>The key of a line above the rewards; empty for none.</summary>
        public string introduceKey { get; }

        public bool showBlackShade { get; } = true;

        public void ClearDelayInfo() => _held.Release();

        /// <summary>A box that flies starts where it is; any other is put in the middle.</summary>
        public void SetContainerParent(SceneObject container)
        {
            var box = rewardBoxConfig.Object;
            var place = box.Parent == null ? new(Outside, 0) : container.WorldToLocal(box.Position);
            box.SetParent(container, false);
            box.LocalPosition = rewardBoxConfig.curve == null ? Vector3.Zero : place with { Z = 0 };
            box.LocalScale = Vector3.One;
            box.LocalAngle = 0;
        }

        /// <summary>
        /// The rewards are the player's by now, so a missing template is logged and the star gift's box stands in.
        /// </summary>
        private static RewardBoxConfig Make(string path) =>
            (AssetUtility.LoadAsset(path) ?? AssetUtility.LoadAsset(GiftViewTemplates.StarGift)!)
                .Copy().GetComponent<RewardBoxConfig>()!;
    }
}
