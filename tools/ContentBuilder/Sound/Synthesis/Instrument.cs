using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A few layers that sound together.</summary>
internal sealed class Instrument
{
    private readonly List<Layer> layers;
    private readonly Dictionary<Note, float[]> played = [];

    private Instrument(List<Layer> layers) => this.layers = layers;

    /// <param name="node">One layer, or "layers" with a list of them.</param>
    public static Instrument Read(DataNode node) =>
        new(node["layers"] is { } layers ? [.. node.Only("layers")["layers"]!.Items.Select(Layer.Read)] : [Layer.Read(node)]);

    public float[] Play(Note note)
    {
        if (played.TryGetValue(note, out var known)) return known;
        float[] mix = [];
        foreach (var layer in layers) mix = layer.AddTo(mix, note);
        return played[note] = mix;
    }
}
