/*
 * Projects a 10 by 10 square, turned like one object, along the camera's Z axis onto a plane
 * turned like another. test() checks that the four projected corners fit, then draws both shapes
 * under one object, which the next run replaces, and writes sides and angles to labels and log.
 * Positions and scales of the two objects play no part.
 */
namespace orvel.game;

/// <summary>
/// Shows, when Q is pressed, what a square of one plane looks like on another, seen from the camera, and measures it.
/// </summary>
public sealed class EditorTransformImage : Component
{
    private static readonly Color[] Colours = [new(1, 0, 0), new(0, 1, 0), new(1, 0.92f, 0.016f), new(0, 0, 1)];
    private static readonly Vector3[] Square = [new(5, 5, 0), new(5, -5, 0), new(-5, -5, 0), new(-5, 5, 0)];

    private SceneObject? _result;

    public required SceneObject PrimitiveTransform { get; init; }

    public required SceneObject TargetTransform { get; init; }

    public required float planeSize { get; init; }

    public required Label[] pointInfoArr { get; init; }

    public required Label[] LengthInfoArr { get; init; }

    public required Label WholeAngle { get; init; }

    public void test()
    {
        _result?.Destroy();
        _result = new("resultGo");
        var view = Vector3.Transform(Vector3.UnitZ, Camera.Main!.Object.Rotation);
        var target = Array.ConvertAll(Square, corner => Project(Vector3.Transform(corner, PrimitiveTransform.Rotation), view));
        // A view parallel to the target plane makes Project divide by zero; the infinities or NaN
        // that result fail these comparisons too.
        if (!target.All(point => Math.Abs(point.X) <= planeSize / 2 && Math.Abs(point.Y) <= planeSize / 2))
        {
            GameDebug.LogError(ToolTexts.Say("转换错误,加大planeSize后重试"));
            return;
        }

        _result.Rotation = Camera.Main.Object.Rotation;
        float Side(int i) => Vector3.Distance(target[i], target[(i + 1) % 4]);
        float Corner(int i) => AngleBetween(target[(i + 1) % 4] - target[i], target[(i + 3) % 4] - target[i]);
        for (var i = 0; i < 4; i++)
        {
            Draw("ray", Square[i], Square[(i + 1) % 4], 0.1f, Color.Black);
            Draw("ray", target[i], target[(i + 1) % 4], 0.1f, Colours[i]);
            Draw("primitve", Square[i], Square[i], 0.4f, Colours[i]);
            Draw("target", target[i], target[i], 0.7f, Colours[i]);
            LengthInfoArr[i].Color = Colours[i];
            LengthInfoArr[i].Text = ToolTexts.Say("长度:{0}", Side(i));
            pointInfoArr[i].Color = Colours[i];
            pointInfoArr[i].Text = ToolTexts.Say("角度:{0}", Corner(i));
        }

        // Parallel projection turns the square into a parallelogram, so the gap between two
        // opposite sides is a neighbouring side times the sine of a corner: 10 at 30 degrees gives
        // 5.
        var sine = MathF.Sin(float.DegreesToRadians(Corner(0)));
        Log.Info(ToolTexts.Say("红黄间距 = {0}", sine * Side(1)));
        Log.Info(ToolTexts.Say("蓝绿间距 = {0}", sine * Side(0)));
        WholeAngle.Text = ToolTexts.Say("转角 = {0}", AngleBetween(Square[3] - Square[0], target[0] - target[3]));
        Log.Info(string.Concat(target.Select(point => $"{point}  ")));
    }

    protected override void OnUpdate(float delta)
    {
        if (World.Input.Text.Contains('q')) test();
    }

    /// <summary>
    /// Rounding can push the dot product just past 1, where Acos gives NaN, hence the clamp. The
    /// angle is unsigned, from 0 to 180.
    /// </summary>
    private static float AngleBetween(Vector3 one, Vector3 other) =>
        float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(one), Vector3.Normalize(other)), -1, 1)));

    /// <summary>Where the line of sight through a point meets the target plane, in that plane's own terms.</summary>
    private Vector3 Project(Vector3 point, Vector3 view)
    {
        var back = Quaternion.Inverse(TargetTransform.Rotation);
        point = Vector3.Transform(point, back);
        view = Vector3.Transform(view, back);
        // With view (0.6, 0, 0.8), a point at Z 4 moves back five views: X drops by 3 and Z
        // becomes 0.
        return point - (view * (point.Z / view.Z));
    }

    /// <summary>
    /// The added width makes neighbouring lines overlap at the corners. Equal ends leave a square
    /// marker: width 0.4 gives 0.4 by 0.4.
    /// </summary>
    private void Draw(string name, Vector3 from, Vector3 to, float width, Color colour) =>
        new SceneObject(name, _result)
        {
            LocalPosition = (from + to) / 2,
            LocalAngle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)),
        }
            .AddComponent(
                new SpriteRenderer(Sprite.White) { Size = new(Vector3.Distance(from, to) + width, width), Tint = colour });
}
