namespace orvel.game;

/// <summary>One way to walk and to run. Speeds are world units a second at which the animation plays at its own rate.</summary>
public sealed class CharactorMoveAnimConfigItem(CustomJSONObject row)
{
    public string walkAnim { get; } = row.GetString("walkAnim", "");

    public float walkSpeed { get; } = row.GetInt("walkSpeed", 0) / 100f;

    public string runAnim { get; } = row.GetString("runAnim", "");

    /// <summary>Below the speed of the walk for somebody who never runs.</summary>
    public float runSpeed { get; } = row.GetInt("runSpeed", 0) / 100f;

    public string DecenStairsAnim { get; } = row.GetString("DescendStairsAction", "");

    public string ClimbStairsAnim { get; } = row.GetString("ClimbStairsAction", "");

    public float GetSpeed(string anim) => anim == runAnim ? runSpeed : walkSpeed;
}
