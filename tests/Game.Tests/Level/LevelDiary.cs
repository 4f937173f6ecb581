namespace Game.Tests.Level;

/// <summary>Notes every notice of a level in order, each with what the player's document says at that moment.</summary>
internal sealed class LevelDiary : IActivityController
{
    private readonly UserModel user;
    private readonly (int Lives, int Stars, int Coins) start;

    public LevelDiary(UserModel user)
    {
        this.user = user;
        user.OfflinelevelLog = new();
        start = (user.EnergyStatus.RealEnegy, user.StarInfo.Star, user.Cash);
        ActivityManager.Instance.Controllers[ActivityType.EasterDay] = this;
        EventManager.RegisterEvent(LevelController.LEVEL_DOSTART_EVENT, () => Note("play begins"));
        EventManager.RegisterEvent<int>(LevelController.LEVEL_WIN_GOT_COIN, _ => Note("coins"));
        ModelBinder.BindProp(nameof(ModelPropKey.SuccessfulSwitch), _ => Note("swap"));
        ModelBinder.BindProp(nameof(ModelPropKey.LevelMoves), moves => Note($"{moves} moves"));
    }

    public List<string> Notes { get; } = [];

    public ActivityType GetActivityType() => ActivityType.EasterDay;

    public void OnLevelWin() => Note("win");

    public void OnLevelComplete() => Note("complete");

    public void OnLevelLeaveWithoutMove() => Note("left");

    public void Note(string notice)
    {
        var status = user.LevelStatus;
        List<string> state = [notice];
        if (status.PlayCount > 0) state.Add($"{status.PlayCount} tries");
        if (status.IsPass) state.Add("passed");
        if (user.EnergyStatus.RealEnegy != start.Lives) state.Add($"{user.EnergyStatus.RealEnegy - start.Lives:+0;-0} life");
        if (user.StarInfo.Star != start.Stars) state.Add($"+{user.StarInfo.Star - start.Stars} star");
        if (user.Cash != start.Coins) state.Add("richer");
        if (user.OfflinelevelLog == null) state.Add("recorded");
        Notes.Add(string.Join(", ", state));
    }
}
