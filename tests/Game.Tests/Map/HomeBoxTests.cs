using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class HomeBoxTests : IDisposable
{
    private readonly HomeGame _game = new();

    public HomeBoxTests() => HomeScriptSteps.SendGuideAway();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Without_a_life_Play_offers_lives_and_the_back_key_closes_one_thing_at_a_time()
    {
        User.EnergyStatus.ReduceEnergy(User.EnergyStatus.Energy);
        Press("MapUINormal/Content/Play/Content", "buttonPlay");
        Assert.True(_game.Driver.IsThere(PopUp_Energy.NAME));
        Assert.False(_game.Driver.CanTap("buttonPlay"));
        GoBack();
        Assert.True(_game.Driver.CanTap("buttonPlay"));
        GoBack();
        Assert.True(Home.mapCamera.Operable);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void The_settings_lead_to_the_choice_of_a_picture()
    {
        Press("MapUINormal/Content/Setting/Content", "buttonAvatar");
        Assert.NotNull(_game.World.Scenes.FindComponent<ChooseAvatarBox>());
        GoBack();
        Assert.True(_game.Driver.CanTap("buttonAvatar"));
    }

    private void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            _game.Driver.Tap(button);
            _game.Driver.Wait(1.5);
        }
    }

    private void GoBack()
    {
        _game.World.Input.ReleaseKey(Key.Escape);
        _game.Driver.Wait(1.5);
    }
}
