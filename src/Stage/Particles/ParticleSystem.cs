using System.Numerics;

namespace Stage;

/// <summary>Plays a particle effect, in the world or on a canvas.</summary>
[RunsIn(UpdatePhase.Animation)]
public sealed class ParticleSystem : Renderer
{
    private string _effectName = "";
    private ParticleEffect? _effect;
    private ParticleCloud[] _clouds = [];
    private Vector2 _lastPlace;
    private float? _startSize;
    private bool _isStarted;

    /// <summary>The name of the effect file.</summary>
    public string Effect
    {
        get => _effectName;
        set
        {
            if (_effectName == value) return;
            _effectName = value;
            _effect = null;
            _clouds = [];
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
        get => _startSize ?? DrawnSize;
        set => _startSize = value;
    }

    /// <summary>True while particles live or will be born.</summary>
    public bool IsPlaying => Count > 0 || (_isStarted && Emits && Array.Exists(_clouds, static cloud => cloud.WillEmit));

    /// <summary>How many particles live.</summary>
    public int Count
    {
        get
        {
            var count = 0;
            foreach (var cloud in _clouds) count += cloud.Count;
            return count;
        }
    }

    private float DrawnSize => Load().Layers[0].Size.Middle * 0.01f;

    private Vector2 Place => new(Object.Position.X, Object.Position.Y);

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
        _isStarted = true;
        _lastPlace = Place;
        var warmup = 0f;
        foreach (var cloud in _clouds)
        {
            cloud.Restart();
            warmup = Math.Max(warmup, cloud.Layer.Warmup);
        }

        for (; warmup > 0; warmup -= 1 / 30f) Advance(1 / 30f);
    }

    /// <summary>Ends the births. Living particles fly on.</summary>
    public void Stop() => _isStarted = false;

    /// <summary>Ends the births and removes all particles.</summary>
    public void Clear()
    {
        Stop();
        foreach (var cloud in _clouds) cloud.Clear();
    }

    public void Advance(float seconds)
    {
        if (!_isStarted && Count == 0) return;
        var source = Source();
        foreach (var cloud in _clouds)
        {
            if (_isStarted && Emits && cloud.Layer.Parent < 0) cloud.Emit(seconds, source);
        }

        foreach (var cloud in _clouds)
        {
            if (cloud.Layer is { Parent: >= 0, IsBornAlong: true } layer) cloud.EmitAlong(_clouds[layer.Parent], seconds, source);
            cloud.Move(seconds, _clouds, source);
        }

        _lastPlace = Place;
    }

    public override void Draw(DrawBrush brush)
    {
        if (Count == 0) return;
        var toWorld = _effect!.InWorld
            ? Matrix4x4.CreateTranslation(0, 0, Object.Position.Z)
            : Matrix4x4.CreateScale(UnitsPerPixel, UnitsPerPixel, 1) * Object.ToWorld;
        var writer = new QuadWriter(brush, toWorld, stackalloc Vertex[QuadWriter.Corners]);
        foreach (var cloud in _clouds) ParticleMesh.Draw(ref writer, cloud, Length);
        writer.Flush();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce && _effectName.Length > 0) Play();
    }

    /// <summary>What begins with a burst shows it in the frame in which it appears.</summary>
    protected override void OnFirstFrame() => Advance(0);

    protected override void OnUpdate(float delta) => Advance(delta * Speed);

    protected override void OnDisabled() => Clear();

    protected override void OnCopied()
    {
        _effect = null;
        _clouds = [];
        _isStarted = false;
    }

    private ParticleEffect Load() => _effect ?? Read();

    private ParticleEffect Read()
    {
        _effect = AssetStore.Current.Particles(_effectName);
        var chance = World.Single<ParticleChance>().Numbers;
        _clouds = [.. _effect.Layers.Select(layer => new ParticleCloud(layer, chance))];
        return _effect;
    }

    private ParticleSource Source()
    {
        var matrix = Object.ToWorld;
        var toWorld = new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, 0, 0);
        var size = Math.Max(new Vector2(toWorld.M11, toWorld.M12).Length(), 1e-6f);
        var pixel = (_effect!.InWorld ? UnitsPerPixel * size : 1) / (ScalesWithObject ? 1 : size);
        var toSpace = _effect.InWorld ? toWorld * (pixel / size) : Matrix3x2.CreateScale(pixel);
        if (_effect.InWorld) toSpace.Translation = Place;
        var moved = _effect.InWorld ? Place - _lastPlace : default;
        return new(toSpace, pixel, moved, _startSize is { } wanted ? wanted / DrawnSize : 1, StartColor);
    }
}
