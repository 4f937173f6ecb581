/*
 * Builds a grid of buttons in its first frame, from the skeleton on its own object; without one it
 * builds nothing. Column 0 sets skins, and columns 1 to 4 start each animation in four ways, with
 * one row to a name. Restart serves the last three of these, and column 5 acts on the tracks and
 * the pose, whatever plays.
 */
namespace orvel.game;

/// <summary>A button for every skin of the skeleton on its object, and for each way to start each animation.</summary>
public sealed class SkeletonAnimationTest : Component
{
    public int width { get; init; } = 200;

    public int height { get; init; } = 50;

    public float dis { get; init; } = 10;

    protected override void OnFirstFrame()
    {
        if (GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        var canvas = new SceneObject("Buttons").AddComponent<Canvas>().Object;
        void Add(int column, int row, string caption, Action press)
        {
            var button = canvas.AddToolButton(caption, caption, 0, 0, width, height);
            // Cells count from the top left corner, so y falls as rows grow: with the defaults,
            // column 1 of row 0 is centred at (310, -35).
            button.Object.GetUiRect().AnchorAt(0, 1)
                .Place(dis + ((column + 0.5f) * width), -dis - ((row + 0.5f) * height), width, height);
            button.Clicked += press;
        }

        foreach (var (row, skin) in skeleton.Skins.Index()) Add(0, row, "Skin_" + skin.Name, () => skeleton.Skin = skin.Name);
        foreach (var (row, name) in skeleton.Data.Animations.Keys.Index())
        {
            Add(1, row, "Anim_" + name, () => skeleton.Play(name));
            Add(2, row, "Anim_Clear_" + name, () => Restart(skeleton, name, rests: false, poses: false));
            Add(3, row, "Anim_Pose_" + name, () => Restart(skeleton, name, rests: true, poses: false));
            Add(4, row, "Anim_Pose_Render_" + name, () => Restart(skeleton, name, rests: true, poses: true));
        }

        Add(5, 0, "Clear tracks", () => skeleton.ClearTracks());
        Add(5, 1, "Fade tracks", () => skeleton.ClearTracks(1));
        Add(5, 2, "Setup pose", skeleton.ToSetupPose);
    }

    private static void Restart(SkeletonRenderer skeleton, string animation, bool rests, bool poses)
    {
        if (rests) skeleton.ToSetupPose();
        skeleton.ClearTracks();
        skeleton.Play(animation);
        // A step of no time puts the first pose on at once.
        if (poses) skeleton.Advance(0);
    }
}
