namespace orvel.game;

/// <content>From the press of the play button to the level.</content>
public sealed partial class LevelStart
{
    private const float GrowSeconds = 0.6f;
    private const float FlySeconds = 1;
    private const float FadeSeconds = 0.3f;

    private Vector3 _heartPlace;

    /// <summary>The life is on its way: everything else waits.</summary>
    private bool _isOnAction;

    private Button GoButton => IsRetry ? buttonRetry : buttonPlay;

    /// <summary>
    /// Spends a life, which flies to the button, and goes on. Without one the player is offered new lives. Where nothing is
    /// taken, nothing flies.
    /// </summary>
    public void OnPlay()
    {
        if (_isOnAction || IsHiding()) return;
        var level = Game.GetLevelStatus(LevelId);
        var costs = ActivityManager.Instance.GetStake(level) != null;
        if (level.IsMainOrBonusLevel())
        {
            var energy = Game.User!.EnergyStatus;
            if (energy.Energy < 1)
            {
                UI_Manager.Instance.OpenPopUp<PopUp_Energy>(PopUp_Energy.NAME);
                return;
            }

            energy.ReduceEnergy(1);
            costs = energy.IsPaidAhead = !energy.IsUnLimitEnergy;
        }

        SetButtons(false);
        if (costs) FlyHeart();
        else Go();
    }

    private void FlyHeart()
    {
        var heart = imgHeart.Object;
        heart.SetActive(true);
        if (UserInfo.Current is { } bar && bar.GetIcon(SysteItemType.Energy) is { } lives)
        {
            // On the beach it is a shovel.
            heart.Position = lives.Position;
            imgHeart.Sprite = lives.GetComponent<Image>()!.Sprite;
            imgHeart.KeepsAspect = true;
        }

        heart.LocalScale = Vector3.Zero;
        heart.RunActions(new KKScaleTo(GrowSeconds, 1, 1, 1));
        var start = heart.Position;
        var end = GoButton.Object.Position;
        var via = ((start + end) / 2) + new Vector3(1.5f, 0.5f, 0);
        heart.RunActions(
            new KKEaseInOut(Flight.Through(heart, via, end, FlySeconds), 2),
            new KKFadeTo(FadeSeconds, 0.1f),
            new VaxoCallFunc(Go),
            new VaxoCallFunc(() => heart.SetActive(false)));
    }

    private void Go()
    {
        GoButton.Object.RunActions(EffectUtil.CreateJellyAction(GoButton.Object, 0));
        var level = LevelId;
        var play = _onPlayAction ?? (() => Leave(level));
        play();
        PopupPanelManager.Current?.HideStartBox(this, PopupPanelWayType.Recover, PopupPanelCloseType.OK);
    }

    /// <summary>The home and its levels carry no curtain of their own, as the shell's windows do.</summary>
    private static void Leave(int level)
    {
        if (Game.isMapScene || (Game.isLevelScene && Game.IsLevelFromHome)) Game.GoToPlayScene(level);
        else SceneChangeCover.Leave(() => Game.GotoLevelScene(level, Game.IsPractice));
    }

    /// <summary>A box that is opened again begins afresh.</summary>
    private void SetButtons(bool isReady)
    {
        _isOnAction = !isReady;
        foreach (var button in (Button[])[buttonPlay, buttonRetry, buttonClose]) button.IsInteractable = isReady;
        if (!isReady) return;
        imgHeart.Object.StopAllActions();
        imgHeart.Object.LocalPosition = _heartPlace;
        imgHeart.Tint = imgHeart.Tint.WithAlpha(1);
        imgHeart.Object.SetActive(false);
    }
}
