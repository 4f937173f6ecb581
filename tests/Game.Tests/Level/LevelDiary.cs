/*
 * Listens to a level as the activity controller for EasterDay, through events and through bound
 * model properties, and turns each notice into one line of text. After the notice a line names
 * only what differs from the start: tries, a pass, lives, stars, coins and the log. It must be
 * built after the user's lives are set and before the level opens, or the baseline is wrong and
 * "play begins" is missed.
 */
namespace Game.Tests.Level;

/// <summary>Notes every notice of a level in order, each with what the player's document says at that moment.</summary>
internal sealed class LevelDiary : IActivityController
{
    private readonly UserModel _user;
    private readonly (int Lives, int Stars, int Coins) _start;

    public LevelDiary(UserModel user)
    {
        _user = user;
        // A fresh log stands here so that Note can read null as "recorded".
        user.OfflinelevelLog = new();
        _start = (user.EnergyStatus.RealEnegy, user.StarInfo.Star, user.Cash);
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
        var status = _user.LevelStatus;
        List<string> state = [notice];
        if (status.PlayCount > 0) state.Add($"{status.PlayCount} tries");
        if (status.IsPass) state.Add("passed");
        // The format signs both ways: a life regained reads "+1 life", a spent one "-1 life".
        if (_user.EnergyStatus.RealEnegy != _start.Lives) state.Add($"{_user.EnergyStatus.RealEnegy - _start.Lives:+0;-0} life");
        if (_user.StarInfo.Star != _start.Stars) state.Add($"+{_user.StarInfo.Star - _start.Stars} star");
        if (_user.Cash != _start.Coins) state.Add("richer");
        if (_user.OfflinelevelLog == null) state.Add("recorded");
        Notes.Add(string.Join(", ", state));
    }
}
