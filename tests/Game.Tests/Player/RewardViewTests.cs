/*
 * Checks what two small views show for a given model: the picture and amount of a reward, and the
 * state of a booster slot. The tests build the scene objects by hand, attach the view to them,
 * hand it a model and then read which objects are active and what the labels say. No game is
 * played in between, so the views must be up to date as soon as UpdateView or SetModel returns.
 */
namespace Game.Tests.Player;

public sealed class RewardViewTests : UserTestBase
{
    public RewardViewTests() => AssetStore.Use(FileAssetStore.Find());

    [Fact]
    public void A_reward_shows_its_picture_and_amount()
    {
        var root = new SceneObject("reward");
        var view = new SystemAwardItemView { awardImage = root.AddImage("image", null, 0, 0, 9, 9),
            awardBottomText = root.AddLabel("text", "", 0, 0, 90, 40, 30), skinInfoRootView = new("skin", root) };
        root.AddComponent(view);
        foreach (var type in Enum.GetValues<SysteItemType>())
        {
            // A skin is named by a string such as "couch_1", the other types here by a number. It
            // shows its own root view instead of the picture.
            view.UpdateView(new(type, type == SysteItemType.Skin ? "couch_1" : 1, 3));
            var hasPicture = type is not (SysteItemType.AutoStartProp or SysteItemType.BeachActivityEnergy or SysteItemType.Skin);
            Assert.Equal((hasPicture, type == SysteItemType.Skin), (view.awardImage.Enabled, view.skinInfoRootView.ActiveSelf));
        }

        Assert.Equal("X3", view.awardBottomText.Text);
    }

    /// <summary>
    /// The last column lists the visible views, then the number on the label if there is one. A
    /// chosen booster shows "selected" even with a stock of 0, where an unchosen one shows "add".
    /// </summary>
    [Theory]
    [InlineData(true, 2, false, "locked")]
    [InlineData(true, 4, false, "half 2")]
    [InlineData(false, 0, true, "open selected")]
    [InlineData(false, 4, false, "open num 4")]
    [InlineData(false, 0, false, "open add")]
    public void A_slot_shows_whether_its_booster_is_locked_chosen_there_or_gone(bool locked, int stock, bool used, string shown)
    {
        var root = new SceneObject("slot");
        SceneObject View(string name) => new(name, root);
        var slot = new Prop
        {
            lockedView = View("locked"), lockedHalfView = View("half"), unlockedView = View("open"),
                selectedView = View("selected"), numView = View("num"), addView = View("add"),
        };
        slot.lockedHalfNum = slot.lockedHalfView.AddLabel("text", "", 0, 0, 90, 40, 30);
        slot.numLabel = slot.numView.AddLabel("text", "", 0, 0, 90, 40, 30);
        root.AddComponent(slot);
        slot.SetModel(new(StartPropType.Stripe, stock) { locked = locked, isUsed = used });
        var views = shown.Split(' ').Where(word => !int.TryParse(word, out _)).ToArray();
        // The names are compared in the order in which the views were created above. Under a lock
        // only "locked" and "half" are looked at, whatever state the others are in.
        var visible = root.Children.Where(view => view.ActiveSelf && (!locked || view.Name is "locked" or "half"))
            .Select(view => view.Name);
        Assert.Equal(views, visible);
        if (int.TryParse(shown.Split(' ')[^1], out var num))
        {
            Assert.Equal($"{num}", (locked ? slot.lockedHalfNum : slot.numLabel).Text);
        }
    }
}
