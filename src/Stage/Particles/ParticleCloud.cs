/*
 * Keeps the particles of one layer in an array whose first Count places are alive, and lets them
 * be born, fly and die. Emit runs the clock of a layer without a parent, while EmitAlong and
 * EmitAfter give birth from the particles of a parent cloud. All births end in Add, which draws
 * the particle's values from the shared chance. Move ages the particles, and calls EmitAfter on
 * the clouds that are born where its own particles end.
 */
using System.Numerics;

namespace Stage;

/// <summary>The living particles of one layer, and the clock that tells when more are born.</summary>
internal sealed class ParticleCloud(ParticleLayer layer, Chance chance)
{
    /// <summary>No more live at once.</summary>
    public const int Most = 2000;

    private Particle[] _particles = new Particle[8];
    private float _time = -layer.Delay;
    /// <summary>
    /// The fraction of a birth left over from earlier frames. At a rate of 10 and 60 frames a
    /// second it grows by a sixth each frame, so about every sixth frame bears one.
    /// </summary>
    private float _due;
    private int _nextBurst;

    public ParticleLayer Layer { get; } = layer;

    public int Count { get; private set; }

    /// <summary>False once no more will be born by themselves.</summary>
    public bool WillEmit => Layer.Parent < 0 && (Layer.Loops || _time < Layer.Duration || _nextBurst < Layer.Bursts.Length);

    public ReadOnlySpan<Particle> Particles => _particles.AsSpan(0, Count);

    public void Restart()
    {
        _time = -Layer.Delay;
        _due = _nextBurst = 0;
    }

    public void Clear() => Count = 0;

    public void Emit(float delta, in ParticleSource source)
    {
        _time += delta;
        if (_time < 0) return;
        // Only the part of the frame that lies within the time of birth counts. With a duration of
        // 1, a frame of 0.1 that ends at 1.04 gives 1 - 0.94 = 0.06 seconds.
        var births = Layer.Loops
            ? Math.Min(delta, _time)
            : Math.Max(0, Math.Min(_time, Layer.Duration) - Math.Max(0, _time - delta));
        _due += births * Layer.Rate;
        for (; _due >= 1; _due--)
        {
            var share = chance.Value;
            Add(source, source.ToSpace.Translation - (source.Moved * share), share * delta, chance.Value);
        }

        // A long frame can span several rounds: with a duration of 1 and a burst at 0, a first
        // frame that ends at 2.5 fires it three times. The loop ends only if a looping layer's
        // duration is above 0, which ParticleReader checks.
        do
        {
            for (; _nextBurst < Layer.Bursts.Length && Layer.Bursts[_nextBurst].Time <= _time; _nextBurst++)
                Burst(Layer.Bursts[_nextBurst], source, source.ToSpace.Translation);
            if (!Layer.Loops || _time < Layer.Duration) return;
            _time -= Layer.Duration;
            _nextBurst = 0;
        }
        while (true);
    }

    /// <summary>Gives birth where particles of another layer fly, or ended.</summary>
    public void EmitAlong(ParticleCloud parents, float delta, in ParticleSource source)
    {
        for (var i = 0; i < parents.Count; i++)
        {
            ref var parent = ref parents._particles[i];
            parent.Due += Layer.Rate * delta;
            for (; parent.Due >= 1; parent.Due--)
            {
                Add(source, parent.Position - (parent.Speed * delta * chance.Value), 0, chance.Value);
            }
        }
    }

    public void EmitAfter(in Particle ended, in ParticleSource source)
    {
        // The burst's time plays no part here; all bursts fire at once where the particle ended.
        foreach (var burst in Layer.Bursts) Burst(burst, source, ended.Position);
    }

    /// <summary>Moves all particles and drops those whose time is over, telling the layers that are born from them.</summary>
    public void Move(float delta, ParticleCloud[] all, in ParticleSource source)
    {
        // An exponential slows equally at any frame rate: a drag of 1 leaves about 37% of the
        // speed after a second, in one step or in sixty.
        var slowing = MathF.Exp(-Layer.Drag * delta);
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age < particle.Life)
            {
                particle.Speed = (particle.Speed + (Layer.Gravity * particle.Pixel * delta)) * slowing;
                particle.Position += particle.Speed * delta;
                particle.Angle += particle.Spin * delta;
                continue;
            }

            foreach (var heir in all)
            {
                if (heir.Layer is { IsBornAlong: false, Parent: >= 0 and var parent } && all[parent] == this)
                    heir.EmitAfter(particle, source);
            }

            // The last particle fills the gap. Since the loop runs backwards, that one has already
            // been moved in this frame.
            _particles[i] = _particles[--Count];
        }
    }

    private void Burst(in ParticleBurst burst, in ParticleSource source, Vector2 at)
    {
        var count = (int)MathF.Round(burst.Count.Draw(chance));
        var first = chance.Value;
        // Each particle gets its own slice of the round and strays over at most half of it: of 4,
        // each has a quarter and strays by up to an eighth.
        for (var i = 0; i < count; i++) Add(source, at, 0, first + ((i + (chance.Value / 2)) / count));
    }

    /// <summary>A particle that was born so many seconds ago.</summary>
    private void Add(in ParticleSource source, Vector2 at, float ago, float round)
    {
        if (Count == Most) return;
        if (Count == _particles.Length) Array.Resize(ref _particles, Count * 2);
        var place = Layer.Shape.Draw(chance, round);
        float angle;
        if (Layer.Direction is { } fixedWay) angle = fixedWay * MathF.PI / 180;
        else if (place == default || Layer.Shape.How == ParticleShape.Form.Box) angle = round * MathF.Tau;
        else angle = MathF.Atan2(place.Y, place.X);
        // The spread is the whole angle: 30 means up to 15 degrees to either side.
        angle += chance.Float(-0.5f, 0.5f) * Layer.Spread * MathF.PI / 180;
        var (sin, cos) = MathF.SinCos(angle);
        var speed = Vector2.TransformNormal(new Vector2(cos, sin) * Layer.Speed.Draw(chance), source.ToSpace);
        _particles[Count++] = new()
        {
            Position = at + Vector2.TransformNormal(place, source.ToSpace) + (speed * ago),
            Speed = speed,
            Age = ago,
            Life = Math.Max(0.01f, Layer.Life.Draw(chance)),
            Size = Layer.Size.Draw(chance) * source.Pixel * source.Size,
            Angle = Layer.Angle.Draw(chance),
            Spin = Layer.Spin.Draw(chance),
            Pixel = source.Pixel,
            Color = Color.Lerp(Layer.FirstColor, Layer.SecondColor, chance.Value) * source.Color,
            Sprite = Layer.Sprites[Layer.Sprites.Length == 1 ? 0 : chance.Int(0, Layer.Sprites.Length)],
        };
    }
}
