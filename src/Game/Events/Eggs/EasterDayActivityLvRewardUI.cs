/*
 * Shows the egg won in a level and adds it to the set on the reward panel. Join copies the view
 * into the panel and takes over skins and count; Complete then brings in the big egg over a set
 * that still lacks it. A click or OnContinue sends the egg to its slot, and the bar grows once it
 * lands. After that the panel hides, or for a full set the heart flies first and releases the held
 * lives.
 */
namespace orvel.game;

/// <summary>On the reward panel of a level: the new egg, which a click sends to its place in the set.</summary>
public sealed class EasterDayActivityLvRewardUI : Component, ILevelRewardGuest
{
    /// <summary>
    /// A float, so that the shares of the bar below are not cut to whole numbers.
    /// </summary>
    private const float Full = EasterDayActivityController.MAX_EGG;

    private UILevelReward _uiLevelReward = null!;
    private string[] _skins = [];
    private int _count;
    /// <summary>
    /// True only between the egg's entrance and the first click, so the egg flies once.
    /// </summary>
    private bool _canTake;

    public required SkeletonRenderer _bigEgg { get; init; }
    public required SkeletonRenderer[] _eggs { get; init; }

    /// <summary>The heart at the end of the bar.</summary>
    public required SkeletonRenderer _energy { get; init; }

    public required Label _energyTimeText { get; init; }
    public required Image _progressImage { get; init; }

    /// <summary>The set and its bar, which take the place of the coins.</summary>
    public required SceneObject tray { get; init; }

    public static EasterDayActivityLvRewardUI? Join(UILevelReward panel, EasterDayActivityUserModel state)
    {
        var part = AssetUtility.LoadAsset(EggTemplates.LevelReward)?.Copy(panel.eventHolder)
            .Find("EggInfo")?.GetComponent<EasterDayActivityLvRewardUI>();
        if (part != null)
        {
            part._uiLevelReward = panel;
            part._skins = state.eggsSkin;
            // A full set has already been reset to 0, so its size is read from the last count: 5
            // in place of 0. The indexing with _count - 1 below relies on at least one egg.
            part._count = state.eggsCount > 0 ? state.eggsCount : state.lastEggsCount;
        }

        return part;
    }

    public void Complete()
    {
        _uiLevelReward.curState = UIRewardState.ScreenInEasterDay;
        AddOneEgg();
    }

    public void OnContinue() => OnClickEgg();

    public void AddOneEgg()
    {
        if (_count >= Full) _uiLevelReward.ShowLives();
        tray.SetActive(true);
        // Draws the set without the new egg, which is the big one until it lands; the bar likewise
        // starts one egg short.
        EggTemplates.ShowSet(_eggs, _skins, _count - 1);
        _energyTimeText.Text = EasterDayActivityController.ENEGY_AWARD_ITEM.numToString();
        _progressImage.FillTo((_count - 1) / Full);
        _bigEgg.Object.SetActive(true);
        _bigEgg.Skin = _skins[_count - 1];
        _bigEgg.Play("in");
        _bigEgg.Queue("peek");
        _bigEgg.Queue("still", true);
        LetTake(true);
    }

    public void OnClickEgg()
    {
        // Clicks and OnContinue both end here, and the second of them finds the flag cleared.
        if (!_canTake) return;
        LetTake(false);
        _bigEgg.Play("fly");
        _bigEgg.Queue("out");
        var egg = _bigEgg.Object;
        var slot = _eggs[_count - 1];
        var trail = MiscUtils.CreateParticle(egg, EggTemplates.Trail);
        // The curve takes a distance and not a place: the slot is brought into local space and the
        // egg's position taken off, less 10 on both axes.
        egg.RunCurve("Eggs_fuhuo_FlyCurve1", 1,
            (Object.WorldToLocal(slot.Object.Position) - egg.LocalPosition).AsVector2() - new Vector2(10), () =>
            {
                trail?.GetComponent<ParticleSystem>()!.Stop();
                slot.Skin = _bigEgg.Skin;
                slot.Play("strike");
                slot.Queue("still_2");
                // Started on landing, so that the bar does not grow before the egg is in its slot.
                StartRoutine(UpdateProgress());
            });
    }

    public void FlyEnergy()
    {
        var heart = _energy.GetComponent<FlyProp>()!;
        heart.item = EasterDayActivityController.ENEGY_AWARD_ITEM;
        heart.Fly(() => _energy.Object.SetActive(false), Arrive, "Effects/Particle/Gold/Heart_flying_Particle", false);

        void Arrive()
        {
            // The lives have been held since the win and are released only when the heart arrives;
            // the panel goes half a second later.
            EasterDayActivityController.Current?.ClearEnergy();
            After(0.5, Hide);
        }
    }

    public void Hide() => _uiLevelReward.Hide();

    private IEnumerator<Wait?> UpdateProgress()
    {
        for (var time = 0f; time < 1;)
        {
            time = Math.Min(1, time + World.Clock.Delta);
            // Fills the share of one egg in about a second: for the third of five, from 0.4 to
            // 0.6. Time is capped at 1, so the bar ends exactly on its mark.
            _progressImage.FillTo((_count - 1 + time) / Full);
            yield return null;
        }

        var isFull = _count >= Full;
        _energy.Play(isFull ? "strike_2" : "strike_1");
        _energy.Queue("still", true);
        if (isFull) _energyTimeText.RunAction(new KKFadeTo(0.8f, 0));
        // FlyEnergy ends by hiding the panel itself, so each branch closes it just once.
        After(1, isFull ? FlyEnergy : Hide);
    }

    private void LetTake(bool canTake)
    {
        _canTake = canTake;
        _uiLevelReward.ShowContinueText(canTake);
    }
}
