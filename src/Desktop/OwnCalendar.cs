using System.Globalization;
using Stage;

namespace Kestrand;

/// <summary>
/// The calendar of a run that must repeat itself: it counts the seconds played with one folder of files, so a second start
/// goes on where the first has ended, whatever the day and however quick the machine. What a script put forward is not kept.
/// </summary>
internal sealed class OwnCalendar : IDisposable
{
    private readonly Clock _clock;
    private readonly string _file;
    private readonly int _secondsBefore;

    public OwnCalendar(Clock clock, string folder)
    {
        _clock = clock;
        _file = Path.Combine(folder, "seconds-played.txt");
        if (File.Exists(_file) && int.TryParse(File.ReadAllText(_file), out var seconds)) _secondsBefore = seconds;
        clock.UtcNow = clock.UtcNow.AddSeconds(_secondsBefore);
    }

    public void Dispose() =>
        File.WriteAllText(_file, (_secondsBefore + (int)Math.Ceiling(_clock.Real)).ToString(CultureInfo.InvariantCulture));
}
