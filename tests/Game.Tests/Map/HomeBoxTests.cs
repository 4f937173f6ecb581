/*
 * Checks the boxes and buttons of the home screen by tapping them as a player would. The
 * constructor sends the guide away before each test. Press and GoBack do the tapping and the back
 * key, and each waits 1.5 seconds, so that the next step finds the boxes settled.
 */
using Game.Tests.Ui;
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
        // Spends whatever energy there is, so that Play has to offer lives. The first GoBack then
        // closes that offer alone and uncovers "buttonPlay"; the second returns to the map, whose
        // camera can be moved again.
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
    public void Coins_tell_what_they_are_for_where_no_shop_sells_them()
    {
        Press("Row/Gold");
        var line = LangConfig.Current.GetLangByKey("shop.aboutCoins");
        // Looks through the labels of all scenes, since only the text matters and not which box
        // shows it.
        Assert.Contains(
            _game.World.Scenes.All.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<Label>()),
            label => label.Text == line);
    }

    [Fact]
    public void The_settings_lead_to_the_choice_of_a_picture()
    {
        Press("MapUINormal/Content/Setting/Content", "buttonAvatar");
        Assert.NotNull(_game.World.Scenes.FindComponent<ChooseAvatarBox>());
        GoBack();
        Assert.True(_game.Driver.CanTap("buttonAvatar"));
    }

    [Theory]
    [MemberData(nameof(Reach.Windows), MemberType = typeof(Reach))]
    public void Every_button_of_the_home_can_be_clicked_in_any_window(int width, int height)
    {
        User.GetTaskInfo(MapUIInfo.NeighboursTask).SetStatus(TaskStatus.Finish, false);
        _game.World.Screen.Resize(width, height);
        // Faults are gathered over all four modes, each named with its mode, so one failure shows
        // every dead button of this window size.
        var dead = new List<string>();
        BrumeEnvStatus[] modes =
            [BrumeEnvStatus.Normal, BrumeEnvStatus.Task, BrumeEnvStatus.Social, BrumeEnvStatus.CharacterInfo];
        foreach (var mode in modes)
        {
            Home.Status = mode;
            _game.Driver.Wait(3);
            foreach (var root in _game.World.Scenes.All.SelectMany(scene => scene.Roots).ToArray())
                dead.AddRange(Reach.DeadButtons($"{mode}", root));
        }

        Assert.True(dead.Count == 0, string.Join('\n', dead));
    }

    /// <summary>
    /// Taps the buttons in the order given, so one that only appears after another must follow it.
    /// </summary>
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
        // Only the release of the key is sent; that alone makes the boxes go back.
        _game.World.Input.ReleaseKey(Key.Escape);
        _game.Driver.Wait(1.5);
    }
}
