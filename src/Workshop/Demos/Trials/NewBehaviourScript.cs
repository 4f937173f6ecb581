namespace orvel.game;

/// <summary>Changes the skin of its skeleton by the keys Q and W.</summary>
public sealed class NewBehaviourScript : Component
{
    protected override void OnUpdate(float delta)
    {
        if (World.Input.Text is not ("q" or "w") || GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        skeleton.Skin = World.Input.Text == "q" ? "brick_color" : "bomb_cross";
        skeleton.ToSetupPose();
    }
}
