/*
 * Puts a duckling on the level reward panel and takes it through entrance, rest and exit. Join
 * copies it in and leaves it hidden, Complete lets it enter, and OnContinue sends it off. Every
 * step goes through SetState, which keeps the panel's own state and its continue text in line, and
 * the end of the exit hides the panel.
 */
namespace orvel.game;

/// <summary>The duckling of a won level, on its reward panel.</summary>
public sealed class FindDucksActivityLvRewardUI : Component, ILevelRewardGuest
{
    private UILevelReward _panel = null!;

    public enum State
    {
        None,
        Waiting,
        In,
        Still,
        Out,
        Over,
    }

    public required SkeletonRenderer _anim { get; init; }

    /// <summary>The duckling and all that comes with it.</summary>
    public required SceneObject view { get; init; }

    public State state { get; private set; }

    public static FindDucksActivityLvRewardUI? Join(UILevelReward panel)
    {
        var duck = AssetUtility.LoadAsset(DuckTemplates.LevelReward)
            ?.Copy(panel.eventHolder).GetComponent<FindDucksActivityLvRewardUI>();
        // The panel is set first, because SetState uses it. If the asset does not load, Join
        // returns null.
        duck?._panel = panel;
        duck?.SetState(State.Waiting);
        return duck;
    }

    public void Complete()
    {
        _panel.curState = UIRewardState.ScreenInFindDuck;
        SetState(State.In);
    }

    public void OnContinue()
    {
        // A press during the entrance or the exit is ignored.
        if (state == State.Still) SetState(State.Out);
    }

    public void SetState(State next)
    {
        // Entering the same state twice would start its animation and sound again.
        if (next == state) return;
        state = next;
        view.SetActive(next is not (State.Waiting or State.Over));
        _panel.ShowContinueText(next == State.Still);
        switch (next)
        {
            case State.In:
                _anim.Play("in").Completed += _ => SetState(State.Still);
                SoundManager.Instance?.PlaySoundBundle(FindDucksActivityMapDucksManager.BABY_DUCK_SOUND);
                break;
            case State.Still:
                _panel.curState = UIRewardState.ScreenStillFindDuck;
                _anim.Play("still", true);
                break;
            case State.Out:
                _panel.curState = UIRewardState.ScreenOutFindDuck;
                _anim.Play("out").Completed += _ => SetState(State.Over);
                break;
            case State.Over:
                _panel.Hide();
                break;
        }
    }
}
