using System.Numerics;

namespace Stage;

/// <summary>Plays a particle effect, in the world or on a canvas.</summary>
[RunsIn(UpdatePhase.Animation)]
public sealed class ParticleSystem : Renderer
{
    private string effectName = "";
    private ParticleEffect? effect;
    private ParticleCloud[] clouds = [];
    private Vector2 lastPlace;
    private float? startSize;
    private bool isStarted;

    /// <summary>The name of the effect file.</summary>
    public string Effect
    {
        get => effectName;
        set
        {
            if (effectName == value) return;
            effectName = value;
            effect = null;
            clouds = [];
        }
    }

    /// <summary>True plays it whenever it is enabled.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Switches births off and on without stopping the clock.</summary>
    public bool Emits { get; set; } = true;

    public float Speed { get; set; } = 1;

    /// <summary>False keeps the particles as large as drawn, whatever the size of the object.</summary>
    public bool ScalesWithObject { get; set; } = true;

    /// <summary>Multiplies the colours of those born from now on.</summary>
    public Color StartColor { get; set; } = Color.White;

    /// <summary>How many times as long as drawn the particles are: for beams that grow.</summary>
    public float Length { get; set; } = 1;

    /// <summary>The middle size of the first layer's particles at birth, in world units. Setting it scales all layers.</summary>
    public float StartSize
    {
        get => startSize ?? DrawnSize;
        set => startSize = value;
    }

    /// <summary>True while particles live or will be born.</summary>
    public bool IsPlaying => Count > 0 || (isStarted && Emits && Array.Exists(clouds, static cloud => cloud.WillEmit));

    /// <summary>How many particles live.</summary>
    public int Count
    {
        get
        {
            var count = 0;
            foreach (var cloud in clouds) count += cloud.Count;
            return count;
        }
    }

    private float DrawnSize => Load().Layers[0].Size.Middle * 0.01f;

    private Vector2 Place => new(Object.Position.X, Object.Position.Y);

    /// <summary>Plays every effect of an object and all below it from the start.</summary>
    public static void PlayAll(SceneObject root)
    {
        foreach (var system in root.GetComponentsInChildren<ParticleSystem>()) system.Play();
    }

    /// <summary>Ends all births in an object and below it.</summary>
    public static void StopAll(SceneObject root)
    {
        foreach (var system in root.GetComponentsInChildren<ParticleSystem>()) system.Stop();
    }

    /// <summary>Whether any effect of an object or below it still plays.</summary>
    public static bool IsAnyPlaying(SceneObject root) =>
        root.GetComponentsInChildren<ParticleSystem>().Exists(static system => system.IsPlaying);

    /// <summary>Begins from the start. Living particles fly on.</summary>
    public void Play()
    {
        Load();
        isStarted = true;
        lastPlace = Place;
        var warmup = 0f;
        foreach (var cloud in clouds)
        {
            cloud.Restart();
            warmup = Math.Max(warmup, cloud.Layer.Warmup);
        }

        for (; warmup > 0; warmup -= 1 / 30f) Advance(1 / 30f);
    }

    /// <summary>Ends the births. Living particles fly on.</summary>
    public void Stop() => isStarted = false;

    /// <summary>Ends the births and removes all particles.</summary>
    public void Clear()
    {
        Stop();
        foreach (var cloud in clouds) cloud.Clear();
    }

    public void Advance(float seconds)
    {
        if (!isStarted && Count == 0) return;
        var source = Source();
        foreach (var cloud in clouds)
        {
            if (isStarted && Emits && cloud.Layer.Parent < 0) cloud.Emit(seconds, source);
        }

        foreach (var cloud in clouds)
        {
            if (cloud.Layer is { Parent: >= 0, IsBornAlong: true } layer) cloud.EmitAlong(clouds[layer.Parent], seconds, source);
            cloud.Move(seconds, clouds, source);
        }

        lastPlace = Place;
    }

    public override void Draw(DrawBrush brush)
    {
        if (Count == 0) return;
        var toWorld = effect!.InWorld
            ? Matrix4x4.CreateTranslation(0, 0, Object.Position.Z)
            : Matrix4x4.CreateScale(UnitsPerPixel, UnitsPerPixel, 1) * Object.ToWorld;
        var writer = new QuadWriter(brush, toWorld, stackalloc Vertex[QuadWriter.Corners]);
        foreach (var cloud in clouds) ParticleMesh.Draw(ref writer, cloud, Length);
        writer.Flush();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce && effectName.Length > 0) Play();
    }

    /// <summary>What begins with a burst shows it in the frame in which it appears.</summary>
    protected override void OnFirstFrame() => Advance(0);

    protected override void OnUpdate(float delta) => Advance(delta * Speed);

    protected override void OnDisabled() => Clear();

    protected override void OnCopied()
    {
        effect = null;
        clouds = [];
        isStarted = false;
    }

    private ParticleEffect Load()
    {
        if (effect != null) return effect;
        effect = AssetStore.Current.Particles(effectName);
        var chance = World.Single<ParticleChance>().Numbers;
        clouds = [.. effect.Layers.Select(layer => new ParticleCloud(layer, chance))];
        return effect;
    }

    private ParticleSource Source()
    {
        var matrix = Object.ToWorld;
        var toWorld = new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, 0, 0);
        var size = Math.Max(new Vector2(toWorld.M11, toWorld.M12).Length(), 1e-6f);
        var pixel = (effect!.InWorld ? UnitsPerPixel * size : 1) / (ScalesWithObject ? 1 : size);
        var toSpace = effect.InWorld ? toWorld * (pixel / size) : Matrix3x2.CreateScale(pixel);
        if (effect.InWorld) toSpace.Translation = Place;
        var moved = effect.InWorld ? Place - lastPlace : default;
        return new(toSpace, pixel, moved, startSize is { } wanted ? wanted / DrawnSize : 1, StartColor);
    }
}
