using System.Numerics;

namespace Game.Tests.Map;

/// <summary>Tutorials of the home, made up for the purpose.</summary>
public sealed class TutorialTests : IDisposable
{
    private readonly HomeGame _game = new();

    private static TutorialManager Manager => TutorialManager.Current!;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("EntranceCouch", typeof(TutorialedObj))]
    [InlineData("EntranceCouch", typeof(TutorialedObjWishingTree))]
    [InlineData("MapUINormal/Content/Editor", typeof(TutorialedObj))]
    [InlineData("MapUINormal/Content/Editor", null)]
    public void What_was_lifted_or_hidden_is_put_back_and_the_next_tutorial_follows(string path, Type? lifter)
    {
        var (target, hidden) = (_game.World.Scenes.Find(path)!, _game.World.Scenes.Find("MapUINormal/Content/Setting")!);
        if (lifter != null) target.AddComponent((Component)Activator.CreateInstance(lifter)!);
        object State() => (target.Parent, target.SiblingIndex, Vector3.Round(target.LocalPosition * 10), target.GetComponent<SortingGroup>() is { } group ? $"{group.SortingLayer} {group.Order}" : "", hidden.ActiveSelf);
        var before = State();
        Register("7.First", () => new() { _targetPath = path, _unvisibleTargetPaths = [hidden.Path], clickDelayTime = 1, readyTutorialName = "8.Second" });
        Register("8.Second", () => new() { autoFinishTimeLength = 1 });

        Assert.Equal(7, Manager.Play("7.First")!.Id);
        _game.Driver.Tap("1000,200");
        _game.Driver.Wait(1);
        Assert.True(!hidden.ActiveSelf && !HomeGame.Home.mapCamera.Operable && !GameManager.Instance.CanShowNoticeBox());
        Assert.True(lifter == null ? target.Parent == Manager.Tutorial!.Object : target.GetComponent<SortingGroup>()!.SortingLayer == "Tutor");

        _game.Driver.Tap("1000,200");
        Assert.Equal((before, 8), (State(), Manager.Tutorial!.Id));
        _game.Driver.Wait(1.1);
        Assert.Equal(("8.Second", true), (Manager.LastTutorialId, HomeGame.Home.mapCamera.Operable));
    }

    [Fact]
    public void A_guide_makes_way_for_a_box_and_gives_up_on_a_button_that_is_not_there()
    {
        Manager.Play(GuideTemplates.Play);
        PopupPanelManager.Current!.ShowAddStarBox();
        _game.Driver.Wait(5);
        _game.Driver.Tap("AddStarBox/Content/CloseButton");
        _game.Driver.Wait(2);
        Assert.True(_game.Driver.CanTap("Content/Play/Content") && !_game.Driver.CanTap("Content/Home/Content"));

        Manager.Tutorial!.Stop();
        Manager.Play(GuideTemplates.Pay("T_EntranceMendCouch"));
        Assert.True(_game.Driver.Until(() => Manager.Tutorial == null, 4));
    }

    private void Register(string name, Func<Tutorial> tutorial) => _game.World.Templates.Register("Tutorials/" + name, root =>
    {
        root.AddComponent<Image>().Rect.Stretch();
        root.AddComponent(tutorial());
    });
}
