namespace Stage.MonoGame;

/// <summary>What the system tells of its battery.</summary>
public static class SystemBattery
{
    /// <summary>Per cent, or -1 where there is no battery; and whether it is at the mains.</summary>
    public static (int Percent, bool IsCharging) Read()
    {
        const int Charging = 3, Charged = 4;
        var state = Sdl.ReadPower(out _, out var percent);
        return (percent, state is Charging or Charged);
    }
}
