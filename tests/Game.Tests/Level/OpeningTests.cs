namespace Game.Tests.Level;

/// <summary>Before the first move.</summary>
public sealed class OpeningTests
{
    [Fact]
    public void Boosters_take_the_places_of_sweets_that_nobody_needs_and_one_without_room_stays_chosen()
    {
        using var level = new TextLevel("R R G R B", targets: """[{"type":3,"subType":1,"color":1,"num":90}]""");
        var game = GameManager.Instance;
        StartPropType[] boosters = [StartPropType.Stripe, StartPropType.ColorBomb];
        foreach (var booster in boosters)
        {
            level.User.AddStartProp(booster, 1, TrackGotSource.none);
            game.AddSelectedStatrProp(booster, 1);
        }

        var stock = boosters.Select(booster => level.User.GetStartProp(booster)).ToArray();
        level.Open();
        Assert.Equal([2, 4], level.Play.level.currentGrid!.GetSortedBombs().Select(cell => cell.col).Order());
        Assert.Equal([StartPropType.ColorBomb], game.SelectedStartPropDict.Keys);
        Assert.Equal([stock[0] - 1, stock[1]], boosters.Select(booster => level.User.GetStartProp(booster)));
    }
}
