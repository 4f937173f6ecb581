/*
 * Checks two things on the island that answer to people walking by: prints in the sand and the
 * leaves of an arch. The constructor puts the home into edit mode and hides everybody but C1, so
 * that nobody else can leave prints or move the leaves. The tests then place people by setting
 * their Stance and watch what the map shows.
 */
using System.Numerics;
using Game.Tests.Events;

namespace Game.Tests.Map;

public sealed class IslandTests : IDisposable
{
    private readonly EventPlayer _player = new(ActivityType.DailyEvent_SaveMoney, map: MapType.Island);
    private readonly MapCharactorObject _lunetta;

    public IslandTests()
    {
        BrumeEnvController.Current!.Status = BrumeEnvStatus.Editer;
        _player.Driver.Wait(1);
        _lunetta = HomeGame.Map.GetMapCharactorObject("C1")!;
        foreach (var person in HomeGame.Map.People.Values) person.Object.SetActive(person == _lunetta);
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Whoever_walks_on_dry_sand_leaves_prints_for_nine_seconds()
    {
        var prints = HomeGame.Map.MapObjects[SoftGround.IdOf("C1")].Object;
        int PrintsOnTheWay(float x, float z)
        {
            // Meanwhile she takes no walk of her own.
            _lunetta.Object.SetActive(false);
            // Longer than the nine seconds a print lasts, so each count starts without prints of
            // the walk before.
            _player.Driver.Wait(9.5);
            _lunetta.Object.SetActive(true);
            Walk(new(x, z), new(x + 1.5f, z));
            return prints.Children.Count(child => child.ActiveSelf);
        }

        // The first walk must leave prints, the other two none. The counts are read as soon as she
        // arrives, before the prints fade.
        Assert.InRange(PrintsOnTheWay(-3, -5), 4, 8);
        Assert.Equal((0, 0), (PrintsOnTheWay(-8.5f, -6), PrintsOnTheWay(3.5f, -9)));
    }

    [Fact]
    public void The_leaves_of_the_arch_swing_anew_for_each_who_comes_and_end_shut()
    {
        var arch = HomeGame.Map.GetMapEnviromentObject("IsDoorwayArch")!.Object;
        // Where loading C3 yields null, the C3 that is on the map already is taken.
        MapCharactorObject[] people =
            [_lunetta, HomeGame.Map.LoadCharactorModel("C3") ?? HomeGame.Map.GetMapCharactorObject("C3")!];
        foreach (var task in (string[])["T_IsDoorwayMendJetty", "T_IsDoorwayRaiseSign"])
        {
            EventPlayer.User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        }

        EventPlayer.User.GetSkinStatus("IsDoorwayArch").CurrSkin = 1;
        HomeGame.Map.UpdateViews();
        string Leaves() => arch.GetComponentInChildren<SkeletonRenderer>()!.CurrentAnimation;
        foreach (var person in people)
        {
            person.Object.SetActive(true);
            person.ResetAnim();
            person.Stance = new(HomePlan.FromWorld(arch.Position), 0);
            // The first person is still there when the second comes, so the leaves must strike
            // again out of "still_2" and not merely stay open.
            Assert.True(_player.Driver.Until(() => Leaves() == "strike_3", 1));
            Assert.True(_player.Driver.Until(() => Leaves() == "still_2", 2));
        }

        // Only when both are gone may the leaves reach "still_1".
        foreach (var person in people) person.Object.SetActive(false);
        Assert.True(_player.Driver.Until(() => Leaves() == "still_1", 2));
    }

    private void Walk(Vector2 from, Vector2 to)
    {
        // Whatever she was doing is reset before she is placed, and the walk must end within ten
        // seconds.
        _lunetta.ResetAnim();
        _lunetta.Stance = new(from, 0);
        _lunetta.MoveTo(new(to, 0), null);
        Assert.True(_player.Driver.Until(() => !_lunetta.IsMovingStatus(), 10));
    }
}
