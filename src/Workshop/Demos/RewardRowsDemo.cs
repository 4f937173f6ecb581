/*
 * Hands five awards to MiscUtils.CreateGiftRewards, whose callback waits a second on the pivot and
 * then flies each view's FlyProp, hiding the view through the first callback of Fly.
 */
namespace orvel.game;

/// <summary>Five rewards jump out of a box into two rows, and after a while fly to where they belong.</summary>
public sealed class RewardRowsDemo : Demo
{
    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        canvas.AddImage("box", AssetStore.Current.Sprite("shell/chest_open"), 0, -260).Object.LocalScale = new(1.4f);
        var pivot = canvas.AddBox("pivot", 0, -200);
        SystemAwardItem[] rewards =
        [
            new(SysteItemType.Diamond, 0, 150), new(SysteItemType.Energy, 0, 3), new(SysteItemType.Prop, PropsType.Cross, 1),
            new(SysteItemType.StartProp, StartPropType.Square, 2), new(SysteItemType.Star, 0, 1),
        ];
        // The lambda below captures this variable, so it needs a value before the call that
        // returns the real list; it is read only after the wait.
        List<SceneObject> views = [];
        views = MiscUtils.CreateGiftRewards(rewards, pivot, canvas.AddBox("middle", 0, 100),
            () => pivot.RunActions(new KDelayTime(1), new VaxoCallFunc(() =>
            {
                foreach (var view in views) view.GetComponentInChildren<FlyProp>()!.Fly(() => view.SetActive(false), null);
            })));
    }
}
