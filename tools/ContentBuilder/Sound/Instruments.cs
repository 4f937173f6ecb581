using ContentBuilder.Sound.Synthesis;
using Stage;

namespace ContentBuilder.Sound;

/// <summary>The instruments of a folder, by name. They can also be written down where they are played.</summary>
internal sealed class Instruments(DataNode? shared, DataNode? own)
{
    /// <summary>Makes one whenever it is called: each player has his own.</summary>
    public Func<Instrument> Find(string name, DataNode line)
    {
        var node = own?[name] ?? shared?[name]
            ?? throw line.Error(
                $"There is no instrument \"{name}\". Known are: {string.Join(
                    ", ", (shared?.Members ?? []).Concat(own?.Members ?? []).Select(member => member.Key))}.");
        _ = Instrument.Read(node);
        return () => Instrument.Read(node);
    }
}
