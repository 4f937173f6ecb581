/*
 * Shows on one counter either the lives with the time to the next, or how long unlimited lives
 * still last. UpdateView picks between them from EnergyStatus less the gains still in flight; the
 * base classes have it run when energy changes and when gains set out or land. OnClick leads to
 * more lives while the plus is there.
 */
namespace orvel.game;

/// <summary>The lives and the time to the next one, or how long the player can't lose any.</summary>
public sealed class EnergyPropertyView : EnergyPropertyBaseView
{
    public SceneObject unlimitedEnergyIcon { get; set; } = null!;

    public Label heartNum { get; set; } = null!;

    public Label heartCoolDown { get; set; } = null!;

    public override void OnClick()
    {
        if (!plusView.ActiveSelf || UserInfo.IsHeld) return;
        if (GameManager.Instance.CurrSceneType != SceneType.Orvel_LevelSelect)
        {
            PopupPanelManager.Current?.ShowEnergyBox(new(), PopupPanelWayType.Normal);
        }
        else if (GameManager.Instance.User!.EnergyStatus.IsFull)
            PromptInfo.Current?.ShowPrompt(LangConfig.Current.GetLangByKey("common.liveIsFull"));
        else UI_Manager.Instance.OpenPopUp<SceneObject>(PopUp_Energy.NAME);
    }

    /// <summary>
    /// Hung two levels above the icon, on the field, because the heart group itself is hidden while
    /// lives are unlimited.
    /// </summary>
    public override void PlayArrivedAni() => ShowArrival(icon.Parent!.Parent!, 1);

    public override void UpdateView()
    {
        if (UserInfo.Current is not { IsActive: true }) return;
        var lives = GameManager.Instance.User!.EnergyStatus;
        // Five lives with two in flight read 3; lives spent meanwhile could push the difference
        // below zero.
        var num = Math.Max(0, lives.RealEnegy - Pending().Sum(static gain => gain.num));
        var time = lives.UnLimitEnergyRemainTime - Pending().Sum(static gain => gain.time);
        var isUnlimited = time >= 1;
        unlimitedEnergyIcon.SetActive(isUnlimited);
        icon.Parent!.SetActive(!isUnlimited);
        if (isUnlimited)
        {
            heartCoolDown.Text = UserInfo.FormatUnlimitedTime(time);
            return;
        }

        heartNum.Text = $"{num}";
        heartCoolDown.Text = num >= EnergyStatus.MaxEnergy
            ? LangConfig.Current.GetLangByKey("fullHeart.full.num")
            : StringUtil.FormatTime(lives.lastEnergyCount);
    }

    protected override void OnCreated()
    {
        // Comes before base.OnCreated, so that an UpdateView set off from there can still show the
        // group.
        icon.Parent!.SetActive(false);
        base.OnCreated();
    }
}
