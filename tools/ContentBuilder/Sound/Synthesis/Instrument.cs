using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A few layers that sound together.</summary>
internal sealed class Instrument
{
    private readonly List<Layer> _layers;
    private readonly Dictionary<Note, float[]> _played = [];

    private Instrument(List<Layer> layers) => _layers = layers;

    /// <param name="node">One layer, or "layers" with a list of them.</param>
    public static Instrument Read(DataNode node) =>
        new(node["layers"] is { } layers ? [.. node.Only("layers")["layers"]!.Items.Select(Layer.Read)] : [Layer.Read(node)]);

    public float[] Play(Note note)
    {
        if (_played.TryGetValue(note, out var known)) return known;
        float[] mix = [];
        foreach (var layer in _layers) mix = layer.AddTo(mix, note);
        return _played[note] = mix;
    }
}
